/*
 * Writes replay files into a folder, either two samples for the tests or two exhibition matches
 * for the game. The rules are loaded once and shared by the recorders. Fixed seeds and start times
 * make a run repeatable as long as bots and rules stay the same.
 */
using Zendria.Client.FrontEnd.Boot;
using Zendria.Core.Customization;
using Zendria.Core.Model;
using Zendria.ReplayRecorder;

// Matches exactly two arguments, the first being one of the two words; anything else prints the
// usage and returns 1.
if (args is not [("samples" or "shipped") and var kind, var folder])
{
    Console.Error.WriteLine("Records matches between two bots. Say \"samples\" for the tests' or \"shipped\" for the game's own, and the folder to write them to.");
    return 1;
}

CustomizationManager.EnsureRegistered();
var rules = GameRules.LoadShipped();
rules.SetAsDefault();
Directory.CreateDirectory(folder);
if (kind == "samples")
{
    // Between them the samples cover both places for the rules and both ways to stop.
    Write("finished.zuvo", new MatchRecorder(rules, seed: 242) { RulesInHeader = true }.Record(turns: 12, finish: true));
    Write("broken-off.zuvo", new MatchRecorder(rules, seed: 11).Record(turns: 6, finish: false));
}
else
{
    // The shipped ones have three goals each. Bots play otherwise by now: whoever records anew looks for other seeds.
    WriteExhibition("sharks-at-home.zuvo", seed: 26, home: 0, new DateTime(2026, 12, 19, 16, 0, 0, DateTimeKind.Utc));
    WriteExhibition("sharks-away.zuvo", seed: 71, home: 1, new DateTime(2026, 12, 23, 19, 30, 0, DateTimeKind.Utc));
}
return 0;

// The number picks the team that plays at home; 1 - home gives the other one.
void WriteExhibition(string name, int seed, int home, DateTime start) => Write(
    name, new MatchRecorder(rules, seed, Invite(home), Invite(1 - home)) { RulesInHeader = true, Start = start }.Record(turns: 16, finish: true));

Manager Invite(int number)
{
    var (team, formation) = ExhibitionTeams.Create(rules, number);
    return new(number == 0 ? "Marina" : "Oskar", team, formation);
}

// The match is played here, while Join reads the lines. Each line, the last included, ends in a
// plain line feed on every platform.
void Write(string name, IEnumerable<string> lines) => File.WriteAllText(Path.Combine(folder, name), string.Join('\n', lines) + '\n');
