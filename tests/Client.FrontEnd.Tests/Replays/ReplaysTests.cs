/*
 * Runs the list of recorded matches against real files in the host's data folder. Each test opens
 * the panel first and only then touches the folder. The list follows the folder when
 * performIndexing runs or the window gets the focus back, and deleting goes through dialogs that
 * Answer closes while returning their text.
 */
using Zendria.Client.FrontEnd.Replays;
using Zendria.Client.FrontEnd.Tests.Options;
using static Zendria.Client.Ui.DialogManager.DialogResult;

namespace Zendria.Client.FrontEnd.Tests.Replays;

public sealed class ReplaysTests : IDisposable
{
    private readonly OptionsFixture _game = new();

    private static ReplaysPanel Panel => OptionsFixture.Find<ReplaysPanel>("replays");

    private string Folder => Path.Combine(_game.Host.App.Platform.DataFolder, "Replays");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Readable_matches_are_listed_in_their_order_and_leave_the_rules_alone()
    {
        var rules = GameRules.LoadShipped();
        rules.SetAsDefault();
        _game.Open("replays");
        // One file has the right ending but holds no match, the other is a copy of a match under
        // the wrong ending. Neither may get a row.
        File.WriteAllText(Path.Combine(Folder, "broken.zuvo"), "{}");
        File.Copy(Directory.GetFiles(Folder, "sharks*")[0], Path.Combine(Folder, "copy.txt"));
        Panel.performIndexing();
        Assert.Equal(["2:1", "1:2"], Panel.guiReplayList.ItemControllers.Cast<ReplayEntryController>().Select(static row => $"{row.lblHomeScore.Text}:{row.lblAwayScore.Text}"));
        Assert.Same(rules, GameRules.DefaultRules);
    }

    [Fact]
    public void Whoever_comes_back_from_the_folder_sees_what_he_has_put_there()
    {
        _game.Open("replays");
        var asked = Panel.replays[0];
        File.Copy(asked.FileName, Path.Combine(Folder, "new.zuvo"));
        // Only a return counts, so the focus has to be lost for a step first.
        foreach (var hasFocus in new[] { false, true })
        {
            _game.Host.App.HasFocus = hasFocus;
            _game.Host.Step();
        }
        Assert.Equal(3, Panel.replays.Count);
        // The question whether to delete it was open meanwhile.
        Panel.NotifyDelete(asked);
        Assert.Equal(2, Panel.replays.Count);
    }

    [Fact]
    public void Deleted_matches_stay_away()
    {
        _game.Open("replays");
        Panel.NotifyDelete(Panel.replays[0]);
        Assert.Equal("The match is deleted.", _game.Answer(OK));
        Assert.Single(Panel.guiReplayList.ItemControllers);
        Panel.OnDeleteAll();
        _game.Answer(Yes);
        // Deleting everything asks twice, and a No to the second question leaves the last file
        // where it is.
        _game.Answer(No);
        Assert.Single(Directory.GetFiles(Folder));
        Panel.OnDeleteAll();
        _game.Answer(Yes);
        _game.Answer(Yes);
        Assert.Equal("All recorded matches are gone.", _game.Answer(OK));
        // Reads the folder again, so an empty list means that the files went too and not only the
        // rows.
        Panel.performIndexing();
        Assert.Empty(Panel.replays);
        Panel.OnDeleteAll();
        Assert.Equal("There's nothing to delete.", _game.Answer(OK));
    }
}
