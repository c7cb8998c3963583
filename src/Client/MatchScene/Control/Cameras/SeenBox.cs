using Zendria.Client.MatchScene.Control.Layout;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>A part of the picture, in shares of it, from the middle of the unmoved lens.</summary>
internal readonly record struct SeenBox(Vector2 Low, Vector2 High)
{
    // Between the scoreboard and the lower panels, in shares of the picture.
    private static readonly Vector2 s_low = new(0.005f, 0.17f), s_high = new(0.995f, 0.875f);

    // Of the panels that come with a selected player.
    private const float PanelHeight = 0.08f;

    /// <summary>Of a wide window's picture, between its free part and the turn's bar.</summary>
    public static float RoomBelow => s_low.Y - HudGrowth.BarReach / Canvas.SizeOn(GameApp.Current.Graphics.Size).Y;

    public static SeenBox None => new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public Vector2 Middle => (Low + High) / 2;

    /// <summary>How much larger it could be shown.</summary>
    public float Room => Math.Min((s_high.X - s_low.X) / (High.X - Low.X), (s_high.Y - s_low.Y) / (High.Y - Low.Y));

    /// <summary>Nothing on the screen lies over a point of the picture.</summary>
    public static bool IsFree(Vector2 point) => new Rect(s_low, s_high - s_low).Contains(point);

    /// <returns>How far the picture moves to have it in the middle of the free part.</returns>
    public Vector2 ShiftFor(float zoom) => (s_low + s_high) / 2 - new Vector2(0.5f) - Middle * zoom;

    /// <summary>How far the picture can move to either side then, with all of it still in the free part.</summary>
    public float SlackAt(float zoom) => Math.Max(0, (s_high.X - s_low.X - (High.X - Low.X) * zoom) / 2);

    /// <summary>All that is in the picture with it.</summary>
    public SeenBox ShownAt(float zoom) => new(Middle - (s_high - s_low) / 2 / zoom, Middle + (s_high - s_low) / 2 / zoom);

    /// <summary>Also where the lower panels come only when somebody is selected.</summary>
    public bool CanTap(Vector2 point, float zoom)
    {
        var shown = ShownAt(zoom);
        return Math.Abs(point.X - Middle.X) < 0.5f / zoom && point.Y < shown.High.Y && point.Y > shown.Low.Y - PanelHeight / zoom;
    }

    public SeenBox With(SeenBox other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    public bool Contains(SeenBox other) => With(other) == this;
}
