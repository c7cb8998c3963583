/*
 * Edits a player's number and name in the lineup editor and checks what is accepted, refused with
 * a box, or saved on leaving. The cases of a loop run in order on the same player, so a refused
 * entry must bring back the value of the case before.
 */
using Zendria.Client.FrontEnd.Tests.Lineup;

namespace Zendria.Client.FrontEnd.Tests.Team;

public sealed class PlayerCardTests : IDisposable
{
    private readonly LineupFixture _lineup = new();

    public void Dispose() => _lineup.Dispose();

    [Fact]
    public void A_player_gets_a_free_number_that_fits_on_a_shirt()
    {
        _lineup.Choose("Yuki");
        foreach (var (text, number, isRefused) in new[]
        {
            ("0", 9, true), ("100", 9, true), ("-5", 9, true), ("7a", 9, true), ("11", 9, true), ("", 9, false), (" 9 ", 9, false), (" 10 ", 10, false),
        })
        {
            _lineup.Editor.infoController.txtPlayerNumber.Text = text;
            _lineup.Editor.infoController.OnNumberEdited();
            // The text stands on both sides only so that a failure names its case. CloseBox tells
            // whether a box was open and clears it for the next one.
            Assert.Equal((text, isRefused), (text, _lineup.CloseBox()));
            Assert.Equal((number, $"{number}"), (_lineup["Yuki"].SquadNumber, _lineup.Editor.infoController.txtPlayerNumber.Text));
        }
    }

    [Fact]
    public void A_player_gets_a_free_name()
    {
        // Held by reference, because looking him up as "Yuki" would fail once he is renamed.
        var yuki = _lineup["Yuki"];
        _lineup.Choose("Yuki");
        foreach (var (text, name, isRefused) in new[]
        {
            ("", "Yuki", false), (" Yuki ", "Yuki", false), ("Y", "Yuki", true), ("Drew", "Yuki", true), ("drew", "drew", false),
        })
        {
            _lineup.Editor.infoController.txtPlayerName.Text = text;
            _lineup.Editor.infoController.OnNameEdited();
            Assert.Equal((text, isRefused), (text, _lineup.CloseBox()));
            Assert.Equal((name, name), (yuki.Name, _lineup.Editor.infoController.txtPlayerName.Text));
        }
    }

    [Fact]
    public void What_is_being_typed_when_the_editor_closes_is_saved()
    {
        _lineup.Choose("Yuki");
        _lineup.Editor.infoController.txtPlayerName.Focus();
        _lineup.Editor.infoController.txtPlayerName.Text = "Finnegan";
        // Leaving while the field has the focus must save the name without OnNameEdited being
        // called, and save only once.
        _lineup.Leave();
        Assert.Equal(("Finnegan", 1), (_lineup.Session.Team.GetPlayer(1)?.Name, _lineup.Session.Saves));
    }
}
