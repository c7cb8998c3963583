using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>A card as large as the screen allows. It comes face down, gives way when it lands, and turns over.</summary>
public sealed class RewardCard : QovListItem<MarketItemWrapper>
{
    // Seconds. The best cards tremble before they turn over.
    private const float Suspense = 0.55f, TurningTime = 0.34f;

    // Nobody knows a card sooner: a press before that was meant for its back.
    private const float Glance = 0.5f;

    private const float Leap = 110;

    private Spring _squash = new(1);
    private float _turn;
    private bool _turns;
    private float _suspense;
    private float _pace = 1;
    private float _seen;
    private bool _wasPressed;
    private float _emerged = 1;

    public static Vector2 Size { get; } = new(RewardCardView.Width, RewardCardView.Height);

    /// <summary>Whether the user had none of these before.</summary>
    public bool IsNew { get; set; }

    /// <summary>It still keeps its secret, and trembles.</summary>
    public bool IsTense => _suspense > 0;

    /// <summary>Its face has been up long enough to be known.</summary>
    public bool IsSeen => _seen >= Glance;

    private RewardCardView View => field ??= new(Object);

    /// <param name="way">0 inside of the prize, 1 at the card's own place. It grows, and takes a leap.</param>
    public void Emerge(float way)
    {
        _emerged = way;
        Pose();
    }

    public void Land(bool isTreasure)
    {
        (_suspense, _pace, _seen, _wasPressed) = (isTreasure ? Suspense : 0, 1, 0, false);
        _squash.Jump(0.84f);
        _turns = true;
    }

    /// <summary>Turns over faster. One press on its face may have been meant for its back; the second one has seen enough.</summary>
    public void Hurry()
    {
        _pace *= 3;
        if (_turn < 1) return;
        if (_wasPressed) _seen = Glance;
        _wasPressed = true;
    }

    internal void ShowRank(CardRank rank) => View.ShowRank(rank);

    /// <summary>Tells how far the user is from the player whom the card shows.</summary>
    public void ShowProgress()
    {
        if (IUserSession.Current is { } session && MyItem.JustItem is { } card)
            View.ShowProgress(CardProgress.Of(CardProgress.FindOffer(card, session)?.Items[0].Item, session));
    }

    /// <summary>Shows the card as it is after its landing.</summary>
    public void TurnUp() => (_turns, _turn, _seen) = (true, 1, Glance);

    protected override void pullData()
    {
        View.Show(MyItem);
        Pose();
    }

    protected override void OnFrame()
    {
        _squash.Target = 1;
        var delta = App.Clock.Delta;
        _squash.Step(delta);
        if (IsTense) _suspense = Math.Max(0, _suspense - delta * _pace);
        else if (_turn >= 1) _seen += delta;
        else if (_turns) _turn = Math.Min(1, _turn + delta * _pace / TurningTime);
        Pose();
    }

    private void Pose()
    {
        var turned = Theme.Motions.Smooth(_turn);
        // Edge-on in the middle of its turn, and a little nearer to the eye.
        var (width, near) = (Math.Abs(MathF.Cos(turned * MathF.PI)), 1 + 0.08f * MathF.Sin(turned * MathF.PI));
        near *= _emerged;
        View.Whole.LocalScale = new Vector3(Math.Max(0.02f, width) * near * (2 - _squash.Value), near * _squash.Value, 1);
        View.Whole.AnchoredPosition = new Vector2(0, Leap * MathF.Sin(_emerged * MathF.PI));
        var tremble = IsTense ? 4.5f * (1 - _suspense / Suspense) * MathF.Sin(_suspense * 60) : 0;
        View.Whole.LocalAngles = new Vector3(0, 0, 24 * (1 - _emerged) + tremble);
        View.TurnOver(isUp: turned > 0.5f, isNew: IsNew && turned > 0.5f);
    }
}
