/*
 * Shows one live button with a click counter, a grid of still pictures of the button styles in
 * their states, and a row of round icon buttons. Build makes the scene and keeps the live button
 * and its label in fields. Script works on those fields, so its steps need a finished Build: it
 * clicks the button and waits until the count is one.
 */
namespace Zendria.Gallery.Ui;

internal sealed class ButtonsPage : IGalleryScene
{
    private static readonly (string Text, ButtonStyle Style)[] s_styles =
    [
        ("GO", Theme.Buttons.Play), ("BUY", Theme.Buttons.Prize), ("OK", Theme.Buttons.Normal),
        ("NO", Theme.Buttons.Danger), ("NEW", Theme.Buttons.Special), ("Yes", Theme.Buttons.Plain),
    ];

    private static readonly string[] s_states = ["Normal", "Hovered", "Pressed", "Disabled", "Focused"];

    private Button? _play;
    private Label? _count;
    private int _clicks;

    public string Name => "Ui/Buttons";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "Buttons");
        // The count lives in the page, not in the scene, so a second Build has to clear it or
        // Script would wait in vain for exactly 1.
        _clicks = 0;
        // The callback reads _count when the click comes, so the label may be made on the next
        // line.
        _play = body.AddButton("Live", "PLAY NOW", Theme.Buttons.Play, () => _count!.Text = $"Clicks: {++_clicks}", IconSet.Ball).At(Anchor.Top, 0, 0, 440, 108);
        _count = body.AddLabel("Count", "Try it", Theme.Texts.Caption).At(Anchor.Top, 0, -118, 400, 40);
        for (var i = 0; i < s_states.Length; i++)
            body.AddLabel(s_states[i], s_states[i], Theme.Texts.Caption).At(Anchor.TopLeft, i * 135, -176, 128, 36).SmallestSize = 12;
        for (var row = 0; row < s_styles.Length; row++) AddStates(body, s_styles[row].Text, s_styles[row].Style, -220 - row * 104);
        AddRound(body);
    }

    public void Script(GalleryScript script)
    {
        script.Click("click", () => _play!.Object);
        script.Until("the click was counted", () => _clicks == 1);
    }

    // Pictures of the states, which no pointer disturbs.
    private static void AddStates(SceneObject body, string text, ButtonStyle style, float y)
    {
        for (var i = 0; i < s_states.Length; i++)
        {
            // The fifth column has no ControlState of its own: 4 % 4 gives state 0, and the second
            // argument adds the focus.
            var face = style.Face((ControlState)(i % 4), i == 4);
            var panel = body.AddPanel(text, face).At(Anchor.TopLeft, i * 135, y, 128, 86);
            // The margins come from the face, so the text follows it from state to state. Column
            // 3, Disabled, fades to 55% alpha; multiplying by white leaves the others as they are.
            panel.Object.AddLabel("Text", text, style.Text).Fill(24, face.Lip, 24, face.Sink).Color *= i == 3 ? new Color(1, 1, 1, 0.55f) : Color.White;
        }
    }

    private static void AddRound(SceneObject body)
    {
        (Icon Icon, ButtonStyle Style)[] buttons =
        [
            (IconSet.Back, Theme.Buttons.Normal), (IconSet.Settings, Theme.Buttons.Normal), (IconSet.Chat, Theme.Buttons.Special),
            (IconSet.Close, Theme.Buttons.Danger), (IconSet.Plus, Theme.Buttons.Play), (IconSet.Gift, Theme.Buttons.Prize),
        ];
        for (var i = 0; i < buttons.Length; i++)
            body.AddIconButton(buttons[i].Icon, buttons[i].Style).At(Anchor.BottomLeft, i * 114, 40, 100, 100);
    }
}
