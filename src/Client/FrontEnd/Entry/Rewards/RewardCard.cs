using Zendria.Client.FrontEnd.TeamStore.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Entry.Rewards;

/// <summary>A large tile of the store without a price. It gives way when it lands.</summary>
public sealed class RewardCard : QovListItem<MarketItemWrapper>
{
    private const float Enlarged = 1.75f;

    private Spring _squash = new(1);

    public static Vector2 Size { get; } = new Vector2(StoreItemView.Width, StoreItemView.BareHeight) * Enlarged;

    private StoreItemController Tile => field ??= Object.AddChild("Tile").At(Anchor.Bottom, 0, 0, StoreItemView.Width, StoreItemView.BareHeight)
        .AddComponent<StoreItemController>(static tile => tile.marksOwned = false);

    public void Land() => _squash.Jump(0.8f);

    protected override void pullData() => Tile.MyItem = MyItem;

    protected override void OnFrame()
    {
        _squash.Target = 1;
        _squash.Step(App.Clock.Delta);
        Tile.Object.Rect.LocalScale = new Vector3((2 - _squash.Value) * Enlarged, _squash.Value * Enlarged, 1);
    }
}
