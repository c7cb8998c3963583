using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Accounts;

/// <summary>A form on the game's title picture.</summary>
internal static class AccountCard
{
    public const float FieldHeight = 84;

    private const float Width = 640, Bottom = 56;

    /// <summary>Fill the card with rows as wide as itself: then the Tab key goes down from one to the next.</summary>
    public static (SceneObject Card, SceneObject Logo) AddAccountCard(this SceneObject screen, float height)
    {
        TitlePicture.Add(screen);
        var stage = new TitleStage(screen, Width, height, Bottom);
        var card = stage.Room.AddPanel("Card", Theme.Panels.Card).Object;
        card.AddComponent<GUITabNav>();
        return (card, stage.Logo);
    }

    /// <summary>What the form is filled in for.</summary>
    public static CustomButton AddFinish(this SceneObject form, string name, string textKey)
    {
        var button = form.AddCustomButton(name, LocMan.Get(textKey), Theme.Buttons.Play).Tall(110);
        button.Object.AddComponent<EnterHandler>();
        return button;
    }

    public static CustomButton AddWayBack(this SceneObject card) => card.AddCustomButton(IconSet.Back, Theme.Buttons.Normal).At(Anchor.TopLeft, -12, 16, 84, 84);

    /// <summary>Enter leads to the next field. After the last one, the form is finished.</summary>
    public static InputField AddTypedField(this SceneObject form, string name, string hintKey, bool isSecret = false, bool isLast = false)
    {
        var field = form.AddInputField(name, LocMan.Get(hintKey)).Tall(FieldHeight);
        field.IsPassword = isSecret;
        field.TextChanged += static _ => UIManager.instance?.OnType();
        if (!isLast) field.Object.AddComponent<EnterHandler>();
        return field;
    }
}
