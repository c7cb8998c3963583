namespace Zendria.Client.Ui.Effects;

public sealed partial class DezozTransfer
{
    /// <summary>A coin or flare, made once and sent again and again.</summary>
    private sealed class Flyer
    {
        public Flyer(Graphic graphic)
        {
            Graphic = graphic;
            Rect = graphic.Object.Rect;
            graphic.Enabled = false;
        }

        public Graphic Graphic { get; }

        public RectTransform Rect { get; }

        public CoinData Data { get; } = new();
    }
}
