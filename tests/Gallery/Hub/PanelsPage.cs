/*
 * Fades two panels on the same spot into each other, dims the one in front, and shows a message
 * inside the page instead of in a dialog. Build makes the panels and the box and ties three
 * buttons to TurnOver, ChangePaleness and Tell. The script calls TurnOver and Tell itself and
 * clicks only the OK button. The fields _shown and _other trade places on every turn, so _shown
 * names the panel that is coming in.
 */
namespace Zendria.Gallery.Hub;

/// <summary>Panels that fade, one into the other, and a message that lies on the screen itself.</summary>
internal sealed class PanelsPage : IGalleryScene
{
    private PanelController? _shown;
    private PanelController? _other;
    private MessageBoxController? _box;
    private bool _isPale;

    public string Name => "Hub/Panels";

    public void Build(Scene scene) => HubPage.Build(scene, "Panels", (body, _) =>
    {
        // The field outlives a scene, but the new panels haven't been dimmed, so the flag has to
        // start over.
        _isPale = false;
        _shown = AddPanel(body, "First team", IconSet.Crown);
        _other = AddPanel(body, "Reserves", IconSet.Ball);
        // Both panels fill the same row, so one has to be off at the start.
        _other.Object.SetActive(false);
        _box = AddMessageBox(body);
        AddButton(body, 0, "Flip", TurnOver);
        AddButton(body, 1, "Pale", ChangePaleness);
        AddButton(body, 2, "Message", Tell);
    });

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        script.Do("Turn over", TurnOver);
        // The fields have already traded places: _shown is now "Reserves", and _other is "First
        // team", which has to be switched off by the end of the fade.
        script.Until("The other panel is there", () => _shown is { IsShown: true, Object.ActiveSelf: true } && _other?.Object.ActiveSelf == false);
        script.Do("Tell something", Tell);
        // The OK button can't take a click before its group is interactable, so the script waits
        // for that and not just for the box to appear.
        script.Until("The message can be answered", () => _box?.Object.GetComponent<CanvasGroup>()?.Interactable == true);
        script.Click("Answer it", () => _box!.okButton!.Object);
        script.Until("It is gone", () => _box?.Object.ActiveSelf == false);
    }

    private static PanelController AddPanel(SceneObject body, string name, Icon icon)
    {
        var panel = body.AddPanel(name, Theme.Panels.Card).Row(20, 420, 40, 40).Object;
        panel.AddIcon(icon).Centered(Anchor.Center, 0, 40, 200, 200);
        panel.AddLabel("Name", name, Theme.Texts.Heading).At(Anchor.Bottom, 0, 30, 500, 70);
        panel.AddComponent<CanvasGroup>();
        return panel.AddComponent<PanelController>();
    }

    private static MessageBoxController AddMessageBox(SceneObject body)
    {
        var box = body.AddPanel("Message box", Theme.Panels.Row).Row(480, 260, 40, 40).Object;
        // The box is active but invisible until DisplayMessage is called.
        box.AddComponent<CanvasGroup>().Alpha = 0;
        return box.AddComponent<MessageBoxController>(made =>
        {
            made.displayText = box.AddLabel("Text", "", Theme.Texts.Strong).At(Anchor.Top, 0, -24, 520, 80);
            // The lambda reaches the controller through made, because the result of AddComponent
            // isn't available yet.
            made.okButton = box.AddButton("OK", "OK", Theme.Buttons.Play, () => made.OnButtonOK()).At(Anchor.Bottom, 0, 24, 240, 100);
        });
    }

    /// <summary>
    /// Places 0, 1 and 2 start at x 8, 230 and 452; a width of 212 leaves gaps of 10.
    /// </summary>
    private static void AddButton(SceneObject body, int place, string text, Action action) =>
        body.AddButton(text, text, Theme.Buttons.Normal, action).At(Anchor.BottomLeft, 8 + place * 222, 20, 212, 100);

    private void TurnOver()
    {
        // Has to come before the swap, or the hidden panel would be asked to fade into the visible
        // one. The swap itself doesn't wait for the fade to end.
        _shown?.FadeTo(_other);
        (_shown, _other) = (_other, _shown);
    }

    /// <summary>
    /// Flips the flag first and passes on its opposite: the first press makes it true and calls
    /// SetEnabled(false), the second undoes that.
    /// </summary>
    private void ChangePaleness() => _shown?.SetEnabled(!(_isPale = !_isPale));

    private void Tell() => _box?.DisplayMessage("Marta has been sold to the Foxes.");
}
