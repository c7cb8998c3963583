/*
 * Lays out a showcase for money and fills it on demand. AddTo builds the picture, the sparkles on
 * it and the quantity once. SetItem can then run for one item after another: it replaces texts and
 * picture, and either restarts the sparkles with the mask of the new picture or stops them.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Presents money that is for sale: a picture that glitters, and how much is in it.</summary>
public sealed class MoneyDetailsPanel : Component
{
    public Image imgMain { get => Need(field); set; }

    public Label itemName { get => Need(field); set; }

    public Label itemQuantity { get => Need(field); set; }

    public Label itemDescription { get => Need(field); set; }

    public Confetti sparkleSystem { get => Need(field); set; }

    public static MoneyDetailsPanel AddTo(SceneObject root) => root.AddComponent<MoneyDetailsPanel>(panel =>
    {
        var showcase = new Showcase(root, BeamGround.Gold);
        (panel.itemName, panel.itemDescription) = (showcase.Name, showcase.Description);
        panel.imgMain = showcase.Stage.AddImage("Money", null).Centered(Anchor.Center, 0, 22, Showcase.PictureSize, Showcase.PictureSize);
        panel.sparkleSystem = panel.imgMain.Object.AddConfetti("Sparkles", static sparkles =>
        {
            ConfettiLooks.Glitter(sparkles);
            // As large as the picture, so that the sparkles cover the same square.
            sparkles.emissionArea = new Vector2(Showcase.PictureSize);
        });
        panel.itemQuantity = showcase.Ground.Object.AddLabel("Quantity", "", Theme.Texts.Title with { Size = 84 }).At(Anchor.Bottom, 0, 10, 500, 92);
    });

    public void SetItem(VorizaItem? item, int count, int softPrice, int hardPrice)
    {
        // Anything but money leaves the panel as it was, with the previous item still on it.
        if (item.Meta("type") != "Money" || item is null) return;
        (itemName.Text, itemQuantity.Text, itemDescription.Text) = (LocMan.Translate(item.Name), count >= 1 ? $"{count:#,##0}" : "", LocMan.Translate(item.Description));
        imgMain.Sprite = MoneyPictures.Find(item);
        if (MoneyPictures.FindSparkles(item) is { } mask)
        {
            // The mask comes first, so that the restarted emission already follows it.
            sparkleSystem.SetMask(mask);
            sparkleSystem.RestartEmission();
        }
        else
        {
            // Otherwise the glitter of the item shown before would go on over this picture.
            sparkleSystem.Kill();
        }
        EngineLog.Info($"SOFT PRICE = {softPrice}, HARD PRICE = {hardPrice}");
    }
}
