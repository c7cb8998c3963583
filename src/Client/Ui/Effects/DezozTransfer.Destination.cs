namespace Zendria.Client.Ui.Effects;

public sealed partial class DezozTransfer
{
    private void CoverDestination(RectTransform dest, Image? coin, float size)
    {
        destImposter.Transform.Position = dest.Position;
        destImposter.Transform.LocalScale = new Vector3(size);
        _destCoinImage = coin;
        if (coin != null) coin.Enabled = false;
        destImposter.SetActive(true);
        ShowGlow(0);
    }

    private void ShowGlow(float strength)
    {
        destFlare.Color = s_glow.WithAlpha(strength);
        destFlare.Transform.LocalScale = new Vector3(4 * strength);
    }

    /// <summary>
    /// Runs at each start too, so a transfer that is cut short still gives its coin back.
    /// </summary>
    private void ShowDestCoin()
    {
        if (_destCoinImage.OrNone() is { } coin) coin.Enabled = true;
        _destCoinImage = null;
    }
}
