namespace Zendria.Client.Ui.Effects;

public sealed partial class DezozTransfer
{
    /// <summary>How one coin or flare moves.</summary>
    private sealed class CoinData
    {
        /// <summary>Radians of wobble over the flight.</summary>
        public float frequency;
        /// <summary>Wobble as a share of the distance.</summary>
        public float amplitude;
        public float offset;
        public float revolutions;
        public float startScale;
        public float endScale;
        /// <summary>Below 0 it waits, up to 1 it flies, above it has arrived.</summary>
        public float phase = 2;
        public float speed;
        public float scale = 1;
        public bool dontRespawn = true;
    }
}
