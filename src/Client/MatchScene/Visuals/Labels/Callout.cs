using SkiaSharp;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>Frames a popup's text as what is said of one player: his name on his side's colour, and a tip that points at him.</summary>
public sealed class Callout : Component
{
    /// <summary>What it is lower with its tip.</summary>
    public const float TipSize = 44;

    private const float Padding = 26, Edge = 9, NameHeight = 62, ReasonHeight = 58, Overlap = 14;

    private const float AboveHead = 1.6f;

    // Seconds of the turn: it is still read while the next rival comes.
    private const float ReadTime = 0.12f;

    // What ends a turn is still explained while the next one begins.
    private const float ReasonSeconds = 2.4f;

    private static readonly PanelStyle s_frame = new(34, Color.White, Color.White) { Shadow = 8 };
    private static readonly PanelStyle s_face = new(26, Theme.Colors.Ink, Theme.Colors.Ink);
    private static readonly TextStyle s_name = Theme.Texts.Number with { Size = 50 }, s_reason = Theme.Texts.Number with { Size = 46 };

    private static readonly Sprite s_tip = new(PaintedTexture.Create("Callout tip", 64, 48, static canvas =>
    {
        using var white = Brush.Fill(SKColors.White);
        using var tip = SKPath.ParseSvgPathData("M2 0 L62 0 L34 46 L30 46 Z");
        canvas.DrawPath(tip, white);
    }));

    private TurnResult? _turn;
    private Duel? _duel;
    private float _readUntil;

    /// <summary>Whom the words are about.</summary>
    public PlayerManager? Player { get; private set; }

    /// <summary>Where the tip points.</summary>
    public Vector3 Target => Player is { } player ? player.Feet + new Vector3(0, AboveHead, 0) : Vector3.Zero;

    /// <summary>The next plan needs the room, and the next fight has another hero.</summary>
    public bool IsOutdated => MatchDirector.State switch
    {
        MatchState.TurnPlayback => _turn != MatchDirector.Instance?.currentAnim || _duel is { } duel && Player?.TimelineTime > duel.Ends + ReadTime,
        // Whoever plans already has read it, or wants to see who stands behind it. A lesson soon points there, too.
        MatchState.TurnStaging => App.Clock.Time > _readUntil || MatchDirector.Current is { playerSelection.HasSelection: true } or { TutorialActive: true },
        MatchState.PostGoal => false,
        _ => true,
    };

    /// <summary>From the tip to the middle of the text.</summary>
    public float Rise { get; private set; }

    /// <summary>From the middle of the text to the upper edge.</summary>
    public float Above { get; private set; }

    public float Width { get; private set; }

    private Panel Frame { get => Need(field); set; }

    private Panel Face { get => Need(field); set; }

    private Image Tip { get => Need(field); set; }

    private Label Name { get => Need(field); set; }

    private Label Reason { get => Need(field); set; }

    /// <summary>Hidden until it is about somebody. The text goes on top.</summary>
    public static Callout Add(SceneObject popup) => popup.AddGroup("Callout").AddComponent<Callout>(static callout =>
    {
        var root = callout.Object;
        callout.Tip = root.AddImage("Tip", s_tip).Centered(Anchor.Center, 0, 0, TipSize * 4 / 3, TipSize);
        callout.Frame = root.AddPanel("Frame", s_frame).Centered(Anchor.Center, 0, 0, 100, 100);
        callout.Face = root.AddPanel("Face", s_face).Centered(Anchor.Center, 0, 0, 100, 100);
        // Taps are for the players below.
        callout.Frame.CatchesPointer = callout.Face.CatchesPointer = false;
        callout.Name = root.AddLabel("Name", "", s_name).Centered(Anchor.Center, 0, 0, 100, NameHeight);
        callout.Reason = root.AddLabel("Reason", "", s_reason).Centered(Anchor.Center, 0, 0, 100, ReasonHeight);
        root.SetActive(false);
    });

    public void Show(PlayerManager player, Vector2 text, TeamColors colors, string reason)
    {
        (Player, _duel) = (player, player.Duel is { } duel && duel.Winner == player.MatchCode ? duel : null);
        Object.SetActive(true);
        _turn = MatchDirector.Instance?.currentAnim;
        _readUntil = reason.Length > 0 ? App.Clock.Time + ReasonSeconds : 0;
        (Name.Text, Reason.Text) = (player.BasePlayer?.Name ?? "", reason);
        var face = new Vector2(Math.Max(text.X, Math.Max(Name.PreferredWidth, Reason.PreferredWidth)) + 2 * Padding, text.Y + Padding);
        var told = reason.Length > 0 ? ReasonHeight : 0;
        Place(Face, 0, face);
        Place(Frame, (NameHeight - told) / 2, face + new Vector2(2 * Edge, 2 * Edge + NameHeight + told));
        Place(Name, face.Y / 2 + NameHeight / 2, new Vector2(face.X, NameHeight));
        Place(Reason, -face.Y / 2 - told / 2, new Vector2(face.X, ReasonHeight));
        var bottom = face.Y / 2 + Edge + told;
        Place(Tip, Overlap - bottom - TipSize / 2 - 12, new Vector2(TipSize * 4 / 3, TipSize));
        (Rise, Above, Width) = (bottom + TipSize, bottom + NameHeight, face.X + 2 * Edge);
        Frame.Color = Tip.Color = colors.Primary;
    }

    /// <summary>Whoever is above the picture, or beyond the frame's ends, can't be pointed at.</summary>
    /// <param name="isSeen">He is in the picture.</param>
    /// <param name="aside">How far he is from the frame's middle.</param>
    public void PointDown(bool isSeen, float aside)
    {
        Tip.Object.SetActive(isSeen && MathF.Abs(aside) < Width / 2);
        var reach = Width / 2 - TipSize;
        Tip.Object.Rect.AnchoredPosition = Tip.Object.Rect.AnchoredPosition with { X = Math.Clamp(aside, -reach, reach) };
    }

    private static void Place(Component part, float height, Vector2 size) =>
        (part.Object.Rect.AnchoredPosition, part.Object.Rect.SizeDelta) = (new Vector2(0, height), size);
}
