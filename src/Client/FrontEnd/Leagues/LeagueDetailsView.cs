/*
 * Builds the controls of the league screen once, in the constructor, and then fills them through
 * the Show methods. LeagueDetailsPanel attaches its handlers to the public controls and calls
 * these methods whenever data or time change. ShowMembership decides which buttons are there, and
 * ShowPhase which of them can be used and what they say. ShowDetails must come before ShowPhase,
 * which shows the fee on the join button only if there are details. In a wide window the table
 * moves to a column of its own.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>From top to bottom: what the league is about, its table, its prizes, and what the user can do.</summary>
internal sealed class LeagueDetailsView
{
    /// <summary>
    /// Left keeps the name clear of the trophy, which ends at 18 + 112 = 130.
    /// </summary>
    private const float Left = 150, TimeWidth = 222, SideWidth = 860;

    private static readonly PanelStyle s_glow = new(40, Theme.Colors.Sun, Theme.Colors.Sun);
    private static readonly PanelStyle s_gain = Theme.Panels.Badge with { Upper = Theme.Colors.Grass, Lower = Theme.Colors.GrassDeep };

    /// <summary>
    /// Only the look of a join button whose fee the user can't pay. Whether it can be clicked
    /// depends on the phase alone.
    /// </summary>
    private static readonly ButtonStyle s_tooDear = new(Theme.Colors.Stone, Theme.Colors.Stone);

    public readonly ScreenFrame Frame;
    public readonly ScoresList Scores;
    public readonly Shutter Loading;
    public readonly Shutter Empty;

    public readonly CustomButton Prizes;
    public readonly Label PrizesText;
    public readonly SceneObject CollectGlow;
    public readonly CustomButton Join;
    public readonly CustomButton Leave;
    public readonly CustomButton PlayNow;

    /// <summary>The user's money.</summary>
    public readonly Button Purse;

    private readonly Label _name;
    private readonly Label _description;
    private readonly SceneObject _details;
    private readonly Label _creator;
    private readonly Label _fee;
    private readonly Image _status;
    private readonly Label _time;
    private readonly Label _joinText;
    private readonly SceneObject _joinFee;
    private readonly Label _joinFeeText;
    private readonly Label _joinTerms;
    private readonly Label _playNowText;
    private readonly Shutter _gain;
    private readonly Label _gainText;
    private readonly DezozTransfer _coins;

    public LeagueDetailsView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame(LocMan.Get("LEAGUE_TITLE"));
        // The whole money display becomes clickable. The frame's head must contain a
        // MoneyButtonController, or the constructor fails here.
        Purse = Frame.Head.GetComponentInChildren<MoneyButtonController>()!.Object.AddComponent<CustomButton>();
        var (thing, choices) = Frame.AddHalves(gap: 0);
        thing.Tall(0);
        var rows = choices.Wide(SideWidth).AddStack("Rows", gap: 16, margin: 0);

        // The rows inside share its height of 316: the name takes 16 to 70, the details 76 to 176
        // and the description 184 to 280. Whoever makes one taller has to move those below it.
        var card = rows.AddPanel("League", Theme.Panels.Card).Tall(316).Object;
        card.AddIcon(IconSet.Trophy).At(Anchor.TopLeft, 18, -18, 112, 112);
        _name = card.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 38, Smallest = 24, MostLines = 1 }, TextAlign.Left).Row(16, 54, Left, 24);
        _description = card.AddLabel("Description", "", Theme.Texts.Body with { Size = 25, Smallest = 13, LineHeight = 1.15f }, TextAlign.Left).Row(184, 96, 28, 28);
        var time = card.AddPanel("Time", Theme.Panels.Well).At(Anchor.TopRight, -22, -76, TimeWidth, 96).Object;
        _status = time.AddImage("Status", null).At(Anchor.Left, 12, 0, 56, 56);
        _time = time.AddLabel("Left", "", Theme.Texts.CardNumber with { Size = 32, Smallest = 18, MostLines = 2 }).Fill(70, 6, 8, 6);

        // A group of its own, so that ShowDetails can hide all of it at once. On the right it
        // leaves 222 + 42 = 264 free: the time field with its margin of 22, and a gap of 20.
        _details = card.AddGroup("Details").Row(76, 100, 0, TimeWidth + 42);
        _details.AddIcon(IconSet.Coin).At(Anchor.TopLeft, 20, -58, 42, 42);
        _fee = _details.AddLabel("Fee", "", Theme.Texts.CardNumber with { Size = 28, Smallest = 18, MostLines = 1 }, TextAlign.Left).At(Anchor.TopLeft, 66, -58, 76, 42);
        _details.AddIcon(IconSet.Team).At(Anchor.TopLeft, Left - 6, -18, 60, 60);
        _creator = _details.AddLabel("Creator", "", Theme.Texts.Strong with { Size = 25, Smallest = 15, MostLines = 3 }, TextAlign.Left).Fill(Left + 60, 12, 0, 2);

        // This outer group keeps the table's place among the rows while the table itself is in the
        // other column.
        var between = rows.AddGroup("Table");
        var table = between.AddGroup("Inside");
        ScoreTableLayout.AddHeads(table);
        Scores = table.AddScoreboard("Scores");
        // Leaves room at the top for the column heads.
        Scores.Object.Rect.Stretch(0, 0, 0, ScoreTableLayout.HeadHeight);
        Loading = table.AddBusyBall(Anchor.Center, 0, 150);
        Empty = table.AddEmptySign(IconSet.Friends, LocMan.Get("LEAGUE_NO_MEMBERS")).Sign;

        // Where the table is in a tall window.
        OwnTeamPhoto.Add(rows, TeamPose.Winning);

        var prizes = rows.AddGroup("Prize").Tall(96);
        // The negative margins let the glow stick out around the button, which would cover it
        // otherwise.
        CollectGlow = prizes.AddPanel("Glow", s_glow).Fill(-10, -12, -10, -8).Object;
        CollectGlow.AddComponent<ScalePulser>(static pulser => (pulser.minScale, pulser.maxScale) = (new Vector3(0.97f, 0.9f, 1), new Vector3(1.01f, 1.04f, 1)));
        Prizes = prizes.AddCustomButton("Prizes", Theme.Buttons.Prize);
        PrizesText = Prizes.AddCaption("", IconSet.Gift);

        var actions = rows.AddRow("Actions").Tall(112);
        Leave = actions.AddCustomButton("Leave", LocMan.Get("LEAGUE_LEAVE"), Theme.Buttons.Danger).Wide(200);
        // Play and Join can both take the rest of the row, as ShowMembership never shows them
        // together.
        PlayNow = actions.AddCustomButton("Play", Theme.Buttons.Play);
        _playNowText = PlayNow.AddCaption("");
        Join = actions.AddCustomButton("Join", Theme.Buttons.Play);
        _joinText = Join.AddCaption("");
        var join = Join.Content!.Object;
        // The 170 on the right keep the text off the fee, which takes 22 + 128 = 150. ShowTerms
        // uses the same margin for the caption below.
        _joinTerms = join.AddLabel("Start", "", Theme.Buttons.Play.Text with { Size = 24, Smallest = 16, MostLines = 1 }).Fill(20, 14, 170, 62);
        _joinFee = join.AddPanel("Fee", Theme.Panels.Glass with { Radius = 34, Shadow = 0 }).At(Anchor.Right, -22, 0, 128, 58).Object;
        _joinFee.AddIcon(IconSet.Coin).At(Anchor.Left, -16, 0, 60, 60);
        _joinFeeText = _joinFee.AddLabel("Amount", "", Theme.Texts.Number with { Size = 32, Smallest = 18, MostLines = 1 }).Fill(42, 0, 10, 0);

        // What can't be done now gives way all the same.
        foreach (var action in new[] { Join, PlayNow, Leave }) action.Object.AddComponent<Pokable>(answer => answer.StandsInFor = action);

        var gain = screen.AddPanel("Gain", s_gain).Centered(Anchor.TopRight, -198, -92, 124, 52).Object;
        _gainText = gain.AddLabel("Text", "", Theme.Texts.Number with { Size = 32, MostLines = 1, Smallest = 18 }).Fill(8, 2, 8, 4);
        _gain = gain.AddShutter();
        // Stays away until PayOut shows it.
        gain.SetActive(false);
        _coins = screen.AddCoinTransfer("Prize coins");
        var largeTable = thing.AddLargeColumn();
        largeTable.Rect.MostWidth = float.PositiveInfinity;
        screen.WhenTurned(isWide =>
        {
            // Without keepWorld the table takes its position from the new parent instead of
            // staying where it was on the screen.
            table.SetParent(isWide ? largeTable : between, keepWorld: false);
            between.SetActive(!isWide);
        });
    }

    /// <summary>Coins that were won fly into the purse, which counts them already.</summary>
    public void PayOut(int coins)
    {
        // The format adds the plus sign and groups thousands, so 1250 becomes +1,250 where a comma
        // is the separator.
        _gainText.Text = $"{coins:+#,##0}";
        _gain.Show();
        if (Frame.Head.GetComponentInChildren<MoneyButtonController>()?.Coin is { } purse)
            _coins.StartTransfer(Prizes.Object.Rect, purse.Object.Rect, purse, Math.Min(coins, 20), 2, 1, true, 0.5f);
    }

    public void ShowLeague(SimplePrivateLeague league, bool isMember)
    {
        // Takes away the gain of an earlier payout. PayOut therefore has to come after this, as it
        // does from FullyShown.
        _gain.InstantHide();
        (_name.Text, _description.Text) = (LocMan.Translate(league.LeagueName), LocMan.Translate(league.Description));
        ShowMembership(isMember);
    }

    public void ShowMembership(bool isMember)
    {
        // Members can leave and play, others can join. This only shows or hides the buttons;
        // ShowPhase decides whether they react.
        Leave.Object.SetActive(isMember);
        PlayNow.Object.SetActive(isMember);
        Join.Object.SetActive(!isMember);
    }

    /// <summary>What only the whole league tells. Without it, that stays empty.</summary>
    public void ShowDetails(VorizaPrivateLeague? league)
    {
        // ShowTerms reads this state to decide about the fee on the join button. When details
        // arrive later, the fee appears there with the next ShowPhase, about a second later.
        _details.SetActive(league is not null);
        if (league is null) return;
        _creator.Text = $"{LocMan.Get("LEAGUE_CREATED_BY")}\n{LocMan.Translate(league.CreatedBy?.Name)}";
        _fee.Text = _joinFeeText.Text = $"{VorizaMoneyValue.GetCoinCount(league.ParticipationFee):#,##0}";
    }

    /// <summary>None while they are loading.</summary>
    public void ShowScores(List<VorizaUserScore>? scores)
    {
        // Null and an empty list both clear the table, but only the empty list brings up the sign:
        // with null it isn't known yet whether there are members.
        Scores.Set(scores ?? []);
        if (scores is { Count: 0 }) Empty.InstantShow();
        else Empty.InstantHide();
    }

    /// <param name="phase">Decides what can be done.</param>
    /// <param name="time">That is left of it.</param>
    /// <param name="canPay">Whether the user has the coins to join.</param>
    /// <param name="terms">What he should know before he does.</param>
    public void ShowPhase(LeaguePhase phase, string time, bool canPay, string terms)
    {
        ShowTerms(phase == LeaguePhase.Registration, terms);
        // Too few coins change only the colour. The button can still be clicked during
        // registration, and the terms say what is missing.
        Join.Style = canPay ? Theme.Buttons.Play : s_tooDear;
        (_status.Sprite, _time.Text) = (phase.Icon(), time);
        Join.Interactable = phase == LeaguePhase.Registration;
        PlayNow.Interactable = phase == LeaguePhase.Played;
        // From the end of registration until the league is over nobody can leave.
        Leave.Interactable = phase is LeaguePhase.Registration or LeaguePhase.Over;
        (_joinText.Text, _playNowText.Text) = phase switch
        {
            LeaguePhase.Announced => (LocMan.Get("LEAGUE_REGISTRATION_HASNT_STARTED"), "WUT?"),
            LeaguePhase.Registration => (LocMan.Get("LEAGUE_JOIN_LEAGUE"), LocMan.Get("LEAGUE_PLAYING_PHASE_HASNT_STARTED")),
            LeaguePhase.Closed => (LocMan.Get("LEAGUE_REGISTRATION_IS_OVER"), LocMan.Get("LEAGUE_PLAYING_PHASE_HASNT_STARTED")),
            LeaguePhase.Played => (LocMan.Get("LEAGUE_REGISTRATION_IS_OVER"), LocMan.Get("LEAGUE_PLAY_NOW")),
            _ => (LocMan.Get("LEAGUE_IS_OVER"), LocMan.Get("LEAGUE_IS_OVER")),
        };
    }

    /// <summary>Whoever joins knows before what he pays, and when he can play.</summary>
    private void ShowTerms(bool canJoin, string terms)
    {
        // Without details the fee isn't known, so its field stays hidden rather than showing an
        // empty or older amount.
        _joinFee.SetActive(canJoin && _details.ActiveSelf);
        _joinTerms.Text = canJoin ? terms : "";
        // During registration the caption starts 44 from the top, below the terms, and ends before
        // the fee. Otherwise it has the whole button.
        if (canJoin) _joinText.Fill(20, 44, 170, 8);
        else _joinText.Fill(20, 4, 20, 4);
    }
}
