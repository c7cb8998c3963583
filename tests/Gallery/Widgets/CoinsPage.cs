/*
 * Plays a round of stakes: two clubs each send 500 coins to a pot, and the pot then pays
 * everything to the first club. Fill builds the purses and the transfers and keeps them in fields,
 * which Stake, Pay and Script use afterwards. Both moves go through Send, which starts the flying
 * coins and changes the two purses. Script stakes first, since an empty pot would pay nothing.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Gallery.Hub;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.Widgets;

/// <summary>Two managers put their stakes into a pot, and the pot pays the winner.</summary>
internal sealed class CoinsPage : IGalleryScene
{
    private readonly DezozTransfer[] _stakes = new DezozTransfer[2];
    private readonly Purse[] _purses = new Purse[2];
    private DezozTransfer? _prize;
    private Purse? _pot;
    private CustomButton? _pay;

    public string Name => "Widgets/Coins";

    public void Build(Scene scene) => HubPage.Build(scene, "The pot", (body, _) => Fill(body));

    public void Script(GalleryScript script)
    {
        script.Do("both stake", Stake);
        // Waits for the count and for both flights, so the prize isn't taken while coins are still
        // on their way.
        script.Until("the pot is full", () => _pot!.IsSettled && !_stakes[0].Enabled && !_stakes[1].Enabled);
        script.Click("take the prize", () => _pay!.Object);
        script.Until("it flies", () => _prize!.Enabled);
        // The pot holds 1000 by now, so less than 500 shown means that over half has been counted
        // out.
        script.Until("half has landed", () => _pot!.Shown < 500);
    }

    private void Fill(SceneObject body)
    {
        var arena = body.AddPanel("Arena", Theme.Panels.Ribbon).Row(10, 860).Object;
        arena.AddConfetti("Fireflies", ConfettiLooks.Fireflies);
        _pot = AddPot(arena);
        // Index 0 is the club that Pay lets win. The same index links a purse to its transfer in
        // Stake.
        _purses[0] = AddClub(arena, "Harbour Otters", Anchor.BottomLeft, 2450);
        _purses[1] = AddClub(arena, "Alpine Owls", Anchor.BottomRight, 1980);
        for (var i = 0; i < 2; i++) _stakes[i] = body.AddCoinTransfer("Stake");
        _prize = body.AddCoinTransfer("Prize");
        body.AddCustomButton("Stake", "STAKE 500", Theme.Buttons.Prize, Stake, IconSet.Coin).At(Anchor.BottomLeft, 6, 40, 322, 110);
        _pay = body.AddCustomButton("Pay", "YOU WIN", Theme.Buttons.Play, Pay, IconSet.Trophy).At(Anchor.BottomRight, -6, 40, 322, 110);
    }

    private static Purse AddPot(SceneObject arena)
    {
        var pot = arena.AddGroup("Pot");
        pot.AddComponent<Image>().Enabled = false;
        pot.Rect.Stretch(0, 330, 0, 0);
        pot.AddConfetti("Rays", ConfettiLooks.Rays);
        pot.AddIcon(IconSet.Trophy).Centered(Anchor.Center, 0, 40, 230, 230);
        return AddPurse(pot, 0, -150, 0);
    }

    private static Purse AddClub(SceneObject arena, string name, Vector2 corner, int coins)
    {
        // The offset has to point inwards: to the left from the right corner, where X is above 0,
        // and to the right from the left one.
        var card = arena.AddPanel(name, Theme.Panels.Card).At(corner, corner.X > 0 ? -28 : 28, 34, 290, 300).Object;
        card.AddClubCrest(name).At(Anchor.Top, 0, -20, 130, 130);
        card.AddLabel("Name", name, Theme.Texts.CardTitle).At(Anchor.Center, 0, -22, 270, 44);
        return AddPurse(card, 0, -92, coins);
    }

    private static Purse AddPurse(SceneObject parent, float x, float y, int coins)
    {
        var purse = parent.AddPanel("Purse", Theme.Panels.Glass).Centered(Anchor.Center, x + 1, y, 190, 62).Object;
        var label = purse.AddLabel("Amount", "", Theme.Texts.Number).Fill(40, 0, 14, 0);
        var coin = purse.AddIcon(IconSet.Coin).Centered(Anchor.Left, -8, 0, 76, 76);
        return purse.AddComponent<Purse>(counter => counter.Begin(label, coin, coins));
    }

    private void Stake()
    {
        // Both flights start together, so just the first one is given sounds.
        for (var i = 0; i < 2; i++) Send(_stakes[i], _purses[i], _pot!, 500, i == 0);
    }

    /// <summary>
    /// The amount is read before Send changes the pot, so all of it goes out. After one round the
    /// winner has 2450 - 500 + 1000 = 2950.
    /// </summary>
    private void Pay() => Send(_prize!, _pot!, _purses[0], _pot!.Coins, true);

    private static void Send(DezozTransfer transfer, Purse from, Purse to, int coins, bool sounds)
    {
        // With nothing to move there is no flight either; Pay on an empty pot ends here.
        if (coins == 0) return;
        transfer.StartTransfer(from.Coin.Object.Rect, to.Coin.Object.Rect, to.Coin, 20, 2, 1, sounds, 0);
        // What one purse loses the other gains, so the sum of all three stays at 2450 + 1980 =
        // 4430.
        from.Change(-coins, 0, 1);
        to.Change(coins, 0.9f, 1.1f);
    }
}
