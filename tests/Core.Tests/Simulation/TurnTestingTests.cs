/*
 * Runs the turn self-test in a new temporary folder with the console output captured, then checks
 * the save file it left there and the last words it printed. Folder and console belong to the
 * whole process, so both are put back even when an assertion fails.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Simulation;

public sealed class TurnTestingTests
{
    [Fact]
    public void The_self_test_moves_both_players_and_finds_all_parties_equal()
    {
        using var defaultRules = new DefaultRulesScope(null);
        CustomizationManager.Register(null);
        var console = Console.Out;
        var workingFolder = Directory.GetCurrentDirectory();
        var output = new StringWriter();
        Console.SetOut(output);
        Directory.SetCurrentDirectory(Directory.CreateTempSubdirectory().FullName);
        try
        {
            TurnTesting.Test();

            var after = new MatchSnapshot(JsonText.ParseObject(File.ReadAllText("procesiran-savegame.json")));
            Assert.Equal(new FPoint(7, 8), after.GetPlayer(0, 0)?.Position);
            Assert.Equal(new FPoint(7, 9), after.GetPlayer(1, 0)?.Position);
            Assert.EndsWith("Sve gotovo.", output.ToString().Trim());
        }
        finally
        {
            Directory.SetCurrentDirectory(workingFolder);
            Console.SetOut(console);
        }

        // Still inside the scope that was opened with null: the self-test must not leave its own
        // rules behind as the default.
        Assert.Null(GameRules.DefaultRules);
    }
}
