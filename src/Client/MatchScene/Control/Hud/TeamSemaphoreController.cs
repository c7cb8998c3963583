/*
 * Feeds one side's panel from a match snapshot. OnCreated hooks the handlers to the director's
 * events; OnInit fixes the match and line-up, then OnInit, OnSideChange and OnActionUpdated run
 * PullData, which picks the values of MySide and passes them to SetData for drawing. MySide must
 * therefore be set before the first event arrives. The snapshot stays in a field between calls,
 * and OnFrame reads it only to animate.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The scoreboard of one side: who plays, the score, and the side's power-up points and experience.</summary>
public sealed partial class TeamSemaphoreController : Component
{
    private MatchSnapshot? _myMatch;
    /// <summary>
    /// Stays -1 until SetTeam accepts a number. PullData's fallback fills in only the match, so a
    /// match that is set does not imply a team that is set.
    /// </summary>
    private int _myTeamID = -1;

    /// <summary>The side that is shown here.</summary>
    public UserSide MySide { get; set; }

    public void OnInit()
    {
        // The side's number doubles as the team index. Without a client or a current match this is
        // skipped, and PullData falls back on the director's match.
        if (StaticData.netClient?.CurrentMatch is { } match) SetTeam(match, (int)MySide);
        PullData();
        PullXP();
        Enabled = true;
    }

    /// <param name="match">The match to show.</param>
    /// <param name="team">0 home, 1 away; others are ignored.</param>
    public void SetTeam(MatchSnapshot match, int team)
    {
        if (team is not (0 or 1)) return;
        (_myMatch, _myTeamID) = (match, team);
        // Empty slots drop out, so the list can be shorter than PlayerCount, but it keeps the slot
        // order.
        lineupList?.Set(Enumerable.Range(0, match.Rules.PlayerCount).Select(player => match.GetPlayer(team, player)?.BasePlayer).OfType<TeamPlayer>());
    }

    public void PullData()
    {
        backGlow.SetActive(MySide == MatchDirector.MySide);
        ownSign.SetActive(MySide == MatchDirector.MySide);
        if (_myMatch == null && MatchDirector.HasMatch) _myMatch = MatchDirector.match;
        if (_myMatch is not { } match) return;
        xpText.Object.SetActive(match.Rules.XPEnabled);
        if (match.Rules.XPEnabled) PlaceXP(match.Rules.PowerupsEnabled);
        // Below, whatever is not home counts as away, so other sides have to stop here.
        if (MySide is not (UserSide.Home or UserSide.Away)) return;
        var (scene, client, isHome) = (MatchDirector.Current, MatchDirector.netClient, MySide == UserSide.Home);
        var colors = scene.teamColors[isHome ? 0 : 1];
        SetData(
            (isHome ? match.HomeTeam : match.AwayTeam).Name, (isHome ? client?.HomeUsername : client?.AwayUsername) ?? "",
            isHome ? match.HomeScore : match.AwayScore, match.PowerupPtsLeft((int)MySide), match.Rules.PowerupPtsMax, colors.Primary, colors.Contrast);
        if (match.PenaltyShootoutMode) UpdateShootoutDots();
    }

    public void SetData(string team, string user, int score, int powerupPts, int powerupMax, Color color, Color contrastColor)
    {
        backgroundFiller.Color = color;
        (teamName.Text, userName.Text, scoreDisplay.Text) = (team, user, $"{score}");
        // With neither a user's name nor points below it, the team's takes the middle.
        teamName.Object.Rect.AnchoredPosition = teamName.Object.Rect.AnchoredPosition with { Y = user.Length > 0 || HasPoints ? 15 : -ScoreboardLayout.Footer / 2 };
        Tint(teamName, contrastColor);
        Tint(userName, contrastColor);
        Tint(scoreDisplay, contrastColor);
        powerupSlider.SetActive(powerupMax >= 1);
        if (powerupMax < 1) return;
        powerupBar.MaxValue = powerupMax;
        powerupBar.Value = powerupPts;
    }

    /// <summary>Answers a press: these are the ones who play for this side.</summary>
    public void ShowPlayers()
    {
        foreach (var view in MatchDirector.Current.playerWrangler.teamMgrs[(int)MySide]) view.FlashOutline();
    }

    /// <summary>Answers a press on the bar.</summary>
    public static void ExplainPower()
    {
        var announcer = MatchDirector.Current.announcer;
        // A message already showing is left alone, so pressing again while the hint is up does
        // nothing.
        if (!announcer.HasText) announcer.SetText(LocMan.Get("GAME_POWER_HINT"), false);
    }

    protected override void OnCreated()
    {
        var scene = MatchDirector.Current;
        scene.gameInit += OnInit;
        scene.sideChanged += OnSideChange;
        scene.gamestateChanged += OnStateChange;
        scene.playerActionUpdated += OnActionUpdated;
    }

    protected override void OnFrame()
    {
        if (MatchDirector.Instance == null) return;
        if (_animatingXP) CountXP();
        // The dots pulse only in the regular rounds of a shoot-out, not in sudden death.
        if (_myMatch is { PenaltyShootoutMode: true, PenaltyShootoutSuddenDeathPhase: false } match) PulseShootoutDot(match);
    }

    /// <summary>
    /// SetData reads this only to place the team's name, so a new state moves the name at the next
    /// SetData.
    /// </summary>
    private static bool HasPoints => MatchDirector.State is MatchState.TurnStaging or MatchState.TurnPlayback or MatchState.PostGoal or MatchState.MatchAborted;

    private void OnSideChange(UserSide side) => PullData();

    private void OnActionUpdated(PlayerManager? view) => PullData();

    // A new style is a new picture: only when something changed.
    private static void Tint(Label label, Color color)
    {
        // Each channel is inverted: (0.9, 0.2, 0.1) gets the outline (0.1, 0.8, 0.9).
        var outline = new Color(1 - color.R, 1 - color.G, 1 - color.B);
        if (label.Style.Color != color || label.Style.OutlineColor != outline)
            label.Style = label.Style with { Color = color, LowerColor = null, OutlineColor = outline };
    }

    private void PlaceXP(bool besidePowerups)
    {
        var place = besidePowerups ? new Vector2(15, -40) : new Vector2(160, -20);
        xpText.Object.Rect.AnchoredPosition = leftAlign ? place with { X = -place.X } : place;
        // Left-aligned boards give Right beside power-ups and Left alone; the others give Left
        // beside power-ups and Right alone.
        xpText.Align = leftAlign == besidePowerups ? TextAlign.Right : TextAlign.Left;
    }
}
