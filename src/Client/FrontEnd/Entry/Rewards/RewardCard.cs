using Zendria.Client.FrontEnd.TeamStore.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Entry.Rewards;

/// <summary>A card as large as the screen allows. It comes face down, gives way when it lands, and turns over.</summary>
public sealed class RewardCard : QovListItem<MarketItemWrapper>
{
    private const float TurningTime = 0.34f;

    private Spring _squash = new(1);
    private float _turn;
    private bool _turns;

    public static Vector2 Size { get; } = new(RewardCardView.Width, RewardCardView.Height);

    /// <summary>So wide that a card has the screen for itself.</summary>
    public static Vector2 Row { get; } = Size with { X = Canvas.DesignSize.X };

    /// <summary>Whether the user had none of these before.</summary>
    public bool IsNew { get; set; }

    private RewardCardView View => field ??= new(Object);

    public void Land()
    {
        _squash.Jump(0.84f);
        _turns = true;
    }

    /// <summary>Shows the card as it is after its landing.</summary>
    public void TurnUp() => (_turns, _turn) = (true, 1);

    protected override void pullData()
    {
        View.Show(Need(MyItem.JustItem), MyItem);
        Pose();
    }

    protected override void OnFrame()
    {
        _squash.Target = 1;
        _squash.Step(App.Clock.Delta);
        if (_turns) _turn = Math.Min(1, _turn + App.Clock.Delta / TurningTime);
        Pose();
    }

    private void Pose()
    {
        var turned = Theme.Motions.Smooth(_turn);
        // Edge-on in the middle of its turn, and a little nearer to the eye.
        var (width, near) = (Math.Abs(MathF.Cos(turned * MathF.PI)), 1 + 0.08f * MathF.Sin(turned * MathF.PI));
        View.Whole.LocalScale = new Vector3(Math.Max(0.02f, width) * near * (2 - _squash.Value), near * _squash.Value, 1);
        View.TurnOver(isUp: turned > 0.5f, isNew: IsNew && turned > 0.5f);
    }
}
