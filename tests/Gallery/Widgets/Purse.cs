/*
 * Lets the shown number run after the real one: Begin sets both, Change moves the total at once,
 * and OnFrame closes the gap after the delay.
 */
namespace Zendria.Gallery.Widgets;

/// <summary>A number of coins that counts up or down while others fly.</summary>
internal sealed class Purse : Component
{
    private Label? _label;
    private float _delay;
    private float _perSecond;

    public Image Coin { get; private set; } = null!;

    public int Coins { get; private set; }

    public float Shown { get; private set; }

    public bool IsSettled => Shown == Coins;

    public void Begin(Label label, Image coin, int coins)
    {
        _label = label;
        Coin = coin;
        Coins = coins;
        Shown = coins;
    }

    public void Change(int coins, float delay, float seconds)
    {
        // The pace is taken from what is shown now, so an unfinished count is included: from 100
        // to 150 in 2 seconds makes 25 a second.
        Coins += coins;
        (_delay, _perSecond) = (delay, Math.Abs(Coins - Shown) / seconds);
    }

    protected override void OnFrame()
    {
        _delay -= App.Clock.Delta;
        if (_delay <= 0) Shown += Math.Clamp(Coins - Shown, -_perSecond * App.Clock.Delta, _perSecond * App.Clock.Delta);
        _label?.Text = $"{Shown:#,##0}";
    }
}
