namespace Zendria.Client.Ui;

public sealed partial class Choreographer
{
    /// <summary>A named place: fractions of its parent's and of the element's own size, and an offset in units.</summary>
    public sealed record CState(string name, Vector2 canvasAlign, Vector2 sizeAlign, Vector2 delta, bool visible = true)
    {
        /// <summary>Where the place lies in a wide window, if that is elsewhere.</summary>
        public (Vector2 canvasAlign, Vector2 delta)? wide { get; init; }

        internal CState BlendWith(CState to, float share) => this with
        {
            canvasAlign = Vector2.Lerp(canvasAlign, to.canvasAlign, share),
            sizeAlign = Vector2.Lerp(sizeAlign, to.sizeAlign, share),
            delta = Vector2.Lerp(delta, to.delta, share),
        };
    }
}
