namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    private float _highFramerateSpan;

    /// <summary>Something moves for some seconds: the picture must not be drawn at the saving rate meanwhile.</summary>
    public void BumpHighFPS(float seconds) => _highFramerateSpan = Math.Max(_highFramerateSpan, App.Clock.RealTime + seconds);
}
