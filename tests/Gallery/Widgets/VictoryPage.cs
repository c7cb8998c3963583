/*
 * Celebrates a win with a pulsing trophy, confetti effects, a score card and two paper cannons.
 * Fill builds it all and keeps the cannons and the button; the button calls Fire, which starts
 * both cannons again. Script presses the button and watches the left cannon to know that the paper
 * is out.
 */
using Zendria.Client.Foundation;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Gallery.Hub;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.Widgets;

/// <summary>A win: rays, sparks and a shower behind the cup, and paper shot over it.</summary>
internal sealed class VictoryPage : IGalleryScene
{
    private Confetti? _left;
    private Confetti? _right;
    private CustomButton? _again;

    public string Name => "Widgets/Victory";

    public void Build(Scene scene) => HubPage.Build(scene, "Victory!", (body, _) => Fill(body));

    public void Script(GalleryScript script)
    {
        script.Click("celebrate", () => _again!.Object);
        // Fire hands the cannon a count of 80; the step is over when its totalCount is down to 0.
        script.Until("the paper flies", () => _left is { totalCount: 0 });
    }

    private void Fill(SceneObject body)
    {
        var cup = body.AddGroup("Cup");
        cup.Rect.Stretch(0, 480, 0, 20);
        cup.AddConfetti("Rays", ConfettiLooks.Rays);
        body.AddConfetti("Shower", ConfettiLooks.Shower);
        cup.AddConfetti("Sparks", ConfettiLooks.Sparks);
        var trophy = cup.AddIcon(IconSet.Trophy).Centered(Anchor.Center, 0, 0, 330, 330);
        trophy.Object.AddComponent<ScalePulser>(pulser => (pulser.minScale, pulser.maxScale, pulser.speed) = (new(0.97f), new(1.04f), 3));
        AddScore(body);
        // The cannons mirror each other: 340 to either side, with directions 28 below and 28 above
        // 90.
        _left = AddCannon(body, -340, 62);
        _right = AddCannon(body, 340, 118);
        _again = body.AddCustomButton("Again", "CELEBRATE", Theme.Buttons.Hero, Fire, IconSet.Gift).At(Anchor.Bottom, 0, 24, 520, 136);
        _again.sound = DataWrangler.GetSound("Sounds/crowd-win");
    }

    private static void AddScore(SceneObject body)
    {
        var card = body.AddPanel("Score", Theme.Panels.Card).At(Anchor.Bottom, 0, 200, 600, 250).Object;
        card.AddClubCrest("Harbour Otters").At(Anchor.Left, 40, 14, 130, 130);
        card.AddClubCrest("Alpine Owls").At(Anchor.Right, -40, 14, 130, 130);
        // Inset by 170 on both sides, which is the 40 and 130 taken up by each crest.
        card.AddLabel("Result", "3 : 1", Theme.Texts.CardTitle with { Size = 84 }).Fill(170, 60, 170, 20);
        card.AddLabel("Text", "Harbour Otters beat the Alpine Owls", Theme.Texts.Hint).At(Anchor.Bottom, 0, 24, 560, 34);
    }

    private static Confetti AddCannon(SceneObject body, float x, float direction) => body.AddConfetti("Cannon", cannon =>
    {
        ConfettiLooks.Cannon(cannon, direction);
        // Set after the look, so that the place given here is the one that stands.
        cannon.emissionCenter = new(x, -560);
    });

    private void Fire()
    {
        // Each press starts both again with 80, even if paper is still in the air.
        _left?.RestartEmission(80);
        _right?.RestartEmission(80);
    }
}
