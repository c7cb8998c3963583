/*
 * Builds the screen that follows a match and keeps handles to its parts, so that the caller can
 * fill the texts and open the shutters itself. The constructor creates everything once, and Reset
 * brings it back to the opening state for a new result. From then on Arrange, called with the
 * seconds passed, slides the teams according to whether Continue is shown. Remark and Reset change
 * whether _abort is open and then call PlaceScore, which fits the score to that and to the
 * window's shape.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>Both teams side by side, the user's on the left; below them the prize, and what can be done next.</summary>
internal sealed class PostMatchView
{
    /// <summary>
    /// The time for the whole way between the two ends of _spread.
    /// </summary>
    private const float SpreadSeconds = 0.35f;

    // Dim enough for rays to shine.
    private static readonly Color s_daylight = new(0.92f, 0.88f, 0.92f);

    private static readonly PanelStyle s_change = Theme.Panels.Pill with { Radius = 30 };

    public readonly DivisionHeader Header;
    /// <summary>The sun comes out for a user who has won.</summary>
    public readonly Shutter Day;
    public readonly ResultSide Left;
    public readonly ResultSide Right;
    public readonly Shutter DrawTitle;
    public readonly Label DrawText;
    public readonly Slam Score;
    public readonly Label ScoreText;
    public readonly Shutter Prize;
    public readonly Label PrizeAmount;
    public readonly Label PrizeCaption;
    public readonly Image PrizeCoin;
    public readonly Shutter Change;
    public readonly Label ChangeText;
    public readonly ArenaItem Arena;
    public readonly Shutter Rematch;
    public readonly SceneObject Countdown;
    /// <summary>Why there can't be another match.</summary>
    public readonly Label Refusal;
    /// <summary>
    /// Its IsShown steers Arrange: from the moment it is shown, the teams give up the room that
    /// they took.
    /// </summary>
    public readonly Shutter Continue;
    public readonly Button ContinueButton;
    public readonly AudioSource Background;
    public readonly AudioSource StickerSound;

    /// <summary>
    /// 1 while the teams take the buttons' room, 0 once they have given it up. It runs evenly; the
    /// easing is applied only to what the sides are given.
    /// </summary>
    private float _spread;
    private readonly RectTransform _timeLeft;
    private readonly Shutter _abort;
    private readonly Label _abortText;

    public PostMatchView(SceneObject screen)
    {
        StadiumBackground.Add(screen, 340);
        var day = screen.AddGroup("Day");
        // Lies over the plain background added before it, so closing Day uncovers that one again.
        StadiumBackground.Add(day, 340, s_daylight);
        Day = day.AddShutter(speed: 3, isShown: true, grows: false);
        Left = new ResultSide(screen, "User", -1);
        Right = new ResultSide(screen, "Opponent", 1);
        Header = new DivisionHeader(screen);
        (DrawTitle, DrawText) = Results.AddTitle(screen.AddHeading(1.3f, 62), "Draw", -240, 640, 78);

        var score = screen.AddPanel("Score", Theme.Panels.Glass with { Radius = 40 }).Object;
        ScoreText = score.AddLabel("Text", "", Theme.Texts.Title with { Size = 92, MostLines = 1 }).Fill(12, 2, 12, 6);
        Score = Slam.Wrap(score, screen);
        var abort = screen.AddPanel("Abort", Theme.Panels.Pill).Object;
        _abortText = abort.AddLabel("Text", "", Theme.Texts.CardTitle with { Size = 25, MostLines = 1, Smallest = 16 }).Fill(18, 2, 18, 4);
        _abort = Results.AddShutter(abort);
        // PlaceScore reads Score, _abort and _abortText, so this has to come after all three are
        // set.
        score.WhenTurned(PlaceScore);

        var prize = screen.AddGroup("Prize");
        prize.WhenTurned(isWide => prize.Centered(Anchor.Top, 46, isWide ? -940 : -1096, 270, 112));
        // Scales the children too, whose numbers are therefore unscaled: the 270 by 112 of the
        // group appear as 364.5 by 151.2.
        prize.Rect.LocalScale = new Vector3(1.35f);
        prize.AddLight("Light", Theme.Colors.Sun.WithAlpha(0.5f)).Centered(Anchor.Center, -30, 0, 620, 420);
        prize.AddPanel("Ground", Theme.Panels.Glass with { Radius = 50 });
        PrizeCoin = prize.AddIcon(IconSet.Coin).Centered(Anchor.Left, -64, 0, 160, 160);
        PrizeAmount = prize.AddLabel("Amount", "", Theme.Texts.Title with { Size = 66, MostLines = 1, Smallest = 28 }).Fill(94, 2, 14, 6);
        PrizeCaption = prize.AddPanel("Caption", Theme.Panels.Pill).Centered(Anchor.Top, 20, 30, 130, 40).Object
            .AddLabel("Text", LocMan.Get("ARENA_MONEY_PRIZE"), Theme.Texts.CardTitle with { Size = 22, MostLines = 1, Smallest = 14 }).Fill(10, 2, 10, 4);
        // Both are read as one: it is the prize that has changed.
        var change = prize.AddPanel("Change", s_change).Centered(Anchor.Top, 142, 39, 124, 58).Object;
        ChangeText = change.AddLabel("Text", "", Theme.Texts.Number with { Size = 32, MostLines = 1 }).Fill(10, 2, 10, 4);
        (Prize, Change) = (Results.AddShutter(prize), Results.AddShutter(change));

        // Continue below reaches from 24 to 24 + 112 = 136, which leaves a gap of 16.
        var rematch = screen.AddGroup("Rematch").At(Anchor.Bottom, 0, 152, TeamRibbonLayout.Size.X, RematchCardLayout.Height);
        Arena = rematch.AddRematchCard("Arena");
        Countdown = rematch.AddPanel("Time", Theme.Panels.Bar).At(Anchor.BottomRight, -24, 22, 396, 26).Object;
        _timeLeft = Countdown.AddPanel("Left", SwitchStyles.Fill).Object.Rect;
        // The left inset of 256 keeps it off the card's picture, which ends at 20 + 216 = 236.
        Refusal = rematch.AddLabel("Refusal", "", Theme.Texts.Caption with { Size = 30, Smallest = 18, MostLines = 3 }).Fill(256, 24, 26, 58);
        Rematch = Results.AddShutter(rematch);

        var go = screen.AddGroup("Continue").At(Anchor.Bottom, 0, 24, TeamRibbonLayout.Size.X, 112);
        ContinueButton = go.AddCustomButton("Continue", LocMan.Get("POST_CONTINUE"), Theme.Buttons.Normal);
        Continue = Results.AddShutter(go);
        Background = AddSound(screen, "crowd-applause");
        StickerSound = AddSound(screen, "pack");
    }

    public ResultSide[] Sides => [Left, Right];

    /// <summary>Only the teams, and what was at stake.</summary>
    public void Reset()
    {
        foreach (var side in Sides)
        {
            side.Stage.Reset();
            // At strength 0 the glow is clear and the panel has its normal size, so the colour
            // doesn't matter.
            side.ShowRatingPulse(0, default);
            foreach (var shutter in new[] { side.RatingChange, side.Money, side.Gain, side.Sticker }) shutter.InstantHide();
        }
        Refusal.Text = "";
        // _abort has to be closed before PlaceScore runs, or an earlier remark would still shrink
        // the score in a tall window.
        foreach (var shutter in new[] { Day, _abort, DrawTitle, Change, Rematch, Continue }) shutter.InstantHide();
        // Takes back the room that Remark made below the title.
        Left.Stage.TitleText.Fill(0, 0, 0, 0);
        PlaceScore(GameApp.Current.Graphics.IsWide);
        Score.Hide();
        // With Continue hidden Arrange only counts upwards, so this stays at 1 until the buttons
        // come. The sides get it with the next Arrange.
        _spread = 1;
        Prize.InstantShow();
    }

    /// <summary>Makes room for the buttons once they come.</summary>
    public void Arrange(float seconds)
    {
        // With Continue shown, a frame of 0.07 seconds takes 0.07 / 0.35 = 0.2 off, so 1 becomes
        // 0.8. The clamp lets this be called on after either end is reached.
        _spread = Math.Clamp(_spread + (Continue.IsShown ? -seconds : seconds) / SpreadSeconds, 0, 1);
        foreach (var side in Sides) side.Spread(Theme.Motions.Smooth(_spread));
    }

    /// <summary>How the match came to its end, below the score. A victory's title makes room for it.</summary>
    public void Remark(string text)
    {
        _abortText.Text = text;
        _abort.Show();
        Left.Stage.TitleText.Fill(0, 0, 0, 34);
        // Comes last, since it measures the new text and asks whether _abort is open.
        PlaceScore(GameApp.Current.Graphics.IsWide);
    }

    /// <param name="share">Of the time for a rematch, from 1 down to 0.</param>
    public void ShowTime(float share)
    {
        _timeLeft.Stretch(5, 5, 5, 5);
        // Moves only the right edge, from the inset of 5 just set. With a bar 396 wide, a share of
        // 1 fills 386, 0.5 fills 203, and 0 still leaves 20.
        _timeLeft.OffsetMax = _timeLeft.OffsetMax with { X = -5 - (1 - share) * (Countdown.Rect.Rect.Width - 30) };
    }

    // Between a tall window's header and titles a remark needs some of its room.
    private void PlaceScore(bool isWide)
    {
        // At full size the score would end at 100 + 122 = 222, over a tall window's remark, which
        // begins at 202. The small one ends at 98 + 98 = 196. In a wide window the remark begins
        // at 230, below either.
        var isSmall = _abort.IsOpen && !isWide;
        Score.Object.Centered(Anchor.Top, 0, isSmall ? -98 : -100, isSmall ? 244 : 300, isSmall ? 98 : 122);
        // The label's insets take 36 of the 70 added. A text 300 wide gets a panel of 370; beyond
        // 520 the text has to shrink instead.
        _abort.Object.Centered(Anchor.Top, 0, isWide ? -230 : -202, Math.Min(_abortText.PreferredWidth + 70, 520), 46);
    }

    private static AudioSource AddSound(SceneObject screen, string name) => screen.AddGroup(name).AddComponent<AudioSource>(source =>
        (source.Clip, source.Group) = (DataWrangler.GetSound("Sounds/" + name), "UI"));
}
