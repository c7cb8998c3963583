/*
 * Builds what account forms have in common: a card of fixed width near the foot of the screen, and
 * text fields of one height that can hide what is typed.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Entry.Accounts;

/// <summary>A form on the game's title picture.</summary>
internal static class AccountCard
{
    public const float FieldHeight = 84;

    private const float Width = 640, Bottom = 56;

    public static SceneObject AddAccountCard(this SceneObject screen, float height)
    {
        var card = screen.AddPanel("Card", Theme.Panels.Card).At(Anchor.Bottom, 0, Bottom, Width, height).Object;
        card.AddComponent<GUITabNav>();
        return card;
    }

    public static InputField AddTypedField(this SceneObject form, string name, string hintKey, bool isSecret = false)
    {
        var field = form.AddInputField(name, LocMan.Get(hintKey)).Tall(FieldHeight);
        field.IsPassword = isSecret;
        // Looks the manager up at each change, so typing without one is simply not reported.
        field.TextChanged += static _ => UIManager.instance?.OnType();
        return field;
    }
}
