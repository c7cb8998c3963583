/*
 * Runs a short tutorial on the game's own runner, with a button near each corner as its targets.
 * Build places the buttons from s_stops, and Begin turns the same list into steps, adds a farewell
 * and starts the runner. Each step reports itself done once its message has been hidden. Script
 * waits for a stop's text and then clicks that stop's button, one after the other.
 */
using Zendria.Client.Tutorial;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>A tutorial that points into every corner, then says good-bye.</summary>
internal sealed class TutorialPage : IGalleryScene
{
    private static readonly (string Name, Vector2 Place, string Text)[] s_stops =
    [
        ("Crest", new(0.14f, 0.86f), "This is your crest. Click it!"),
        ("Purse", new(0.85f, 0.83f), "Here you see how rich you are. Every match you win adds to it, so you had better win a lot of them."),
        ("Team", new(0.2f, 0.14f), "Your team waits over there."),
        ("Friends", new(0.88f, 0.2f), "And these are your friends."),
    ];

    /// <summary>
    /// Kept in the order of s_stops, since Begin pairs the two by position. Build empties it, so
    /// that a second build leaves no old buttons in it.
    /// </summary>
    private readonly List<Button> _buttons = [];

    public string Name => "Widgets/Tutorial";

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Build(Scene scene)
    {
        _buttons.Clear();
        HubPage.Build(scene, "Tutorial", (body, _) =>
        {
            foreach (var (name, place, _) in s_stops)
            {
                // Both anchors are then set to the same place, a fraction of the body, so the
                // button keeps its size and moves with the body: (0.14, 0.86) is near the left
                // edge and high up.
                var button = body.AddButton(name, name, Theme.Buttons.Normal).Centered(Anchor.Center, 0, 0, 150, 90);
                (button.Object.Rect.AnchorMin, button.Object.Rect.AnchorMax) = (place, place);
                _buttons.Add(button);
            }
        });
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        script.Do("begin", Begin);
        foreach (var (name, _, text) in s_stops)
        {
            // The text is compared too, because a fully shown panel could still hold the message
            // before.
            script.Until($"{name} is explained", () => Runner.MessagePanel.IsFullyShown && Runner.MessagePanel.txtMessage.Text == text);
            script.Click(name, () => _buttons.Find(button => button.Object.Name == name)!.Object);
        }
        script.Until("the last word is shown", static () => Runner.MessagePanel is { IsFullyShown: true, IsNextOffered: true });
    }

    private void Begin()
    {
        Runner.sequence = new() { allowCancel = true };
        foreach (var (button, (_, _, text)) in _buttons.Zip(s_stops)) Runner.sequence.steps.Add(new Pointing(button, text));
        Runner.sequence.steps.Add(new Saying("That's all. Have fun!"));
        Runner.StartTutorial();
    }

    private sealed class Pointing(Button target, string text) : TutorialRunner.TutorialStep
    {
        /// <summary>
        /// Set when the message has been hidden, not when the target is clicked.
        /// </summary>
        private bool _isDone;

        public override bool IsDone => _isDone;

        public override bool Start(TutorialRunner runner)
        {
            runner.ShowButtonPrompt(text, target);
            return true;
        }

        /// <summary>
        /// Passes the target on again at each update, so that the prompt can follow a button that
        /// moves.
        /// </summary>
        public override void Update(TutorialRunner runner) => runner.UpdateButtonPosition(target);

        public override void MessageHidden(TutorialRunner runner) => _isDone = true;

        /// <summary>
        /// A click hides the message, and the step is finished through MessageHidden and not here.
        /// </summary>
        public override void ClickThrough(TutorialRunner runner) => runner.hideMessage();

        public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
    }

    private sealed class Saying(string text) : TutorialRunner.TutorialStep
    {
        private bool _isDone;

        public override bool IsDone => _isDone;

        public override bool Start(TutorialRunner runner)
        {
            runner.CenterMessage();
            runner.ShowMessage(text, allowClose: true, allowNext: true, blockClose: false, "NEXT");
            return true;
        }

        public override void Update(TutorialRunner runner) { }

        public override void MessageHidden(TutorialRunner runner) => _isDone = true;

        /// <summary>
        /// Nothing happens on a click through, so the last message stays until it is closed or the
        /// next button is used.
        /// </summary>
        public override void ClickThrough(TutorialRunner runner) { }
    }
}
