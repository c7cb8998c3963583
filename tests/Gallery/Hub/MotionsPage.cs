/*
 * Puts a shutter, a panel that travels between two layout states, a value bar and a banner on one
 * page. Build makes the first three and keeps them in fields; the buttons and the script then act
 * on those fields. The script sets everything moving without waiting in between, and a single
 * condition at the end covers the shutter, the runner and the bar.
 */
namespace Zendria.Gallery.Hub;

/// <summary>Shutters, layout states, the value bar and banners.</summary>
internal sealed class MotionsPage : IGalleryScene
{
    private Shutter? _shutter;
    private Choreographer? _choreographer;
    private FlashyBar? _bar;

    public string Name => "Hub/Motions";

    public void Build(Scene scene)
    {
        HubPage.Build(scene, "Motions", (body, hub) =>
        {
            AddShutter(body);
            AddChoreographer(body);
            AddBar(body);
            AddButtons(body, hub);
        });
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        // The runner starts at "left", so this is a real move.
        script.Do("Move", () => _choreographer?.TransitionTo("right"));
        // The bar starts at 500, so this shows a gain of 250.
        script.Do("Gain", () => _bar?.Value = 750);
        script.Do("Hide", () => _shutter?.Hide());
        script.Do("Tell", () => UIManager.Notifications.ShowNotification("Marta", "Another match tonight?"));
        // A missing part compares as false, because null equals neither the name, false nor 750.
        // The script then keeps waiting instead of passing by mistake.
        script.Until("All have moved", () => _choreographer?.CurrentStateName == "right" && _shutter?.IsShown == false && _bar?.Value == 750);
    }

    private void AddShutter(SceneObject body)
    {
        var prize = body.AddPanel("Prize", Theme.Panels.RowChosen).Centered(Anchor.Top, -170, -20, 260, 220).Object;
        prize.AddIcon(IconSet.Gift).Share(0.8f);
        prize.AddComponent<CanvasGroup>();
        // Sets three fields in one assignment: the shutter animates both its width and its height,
        // and its pulse turns by 6.
        _shutter = prize.AddComponent<Shutter>(static shutter =>
            (shutter.animateWidth, shutter.animateHeight, shutter.pulseRotate) = (true, true, 6));
    }

    private void AddChoreographer(SceneObject body)
    {
        var runner = body.AddPanel("Runner", Theme.Panels.Pill).Centered(Anchor.Center, 0, 0, 120, 120).Object;
        runner.AddIcon(IconSet.Ball).Share(0.9f);
        _choreographer = runner.AddComponent<Choreographer>(static choreographer =>
        {
            // The names are those that TransitionTo and the script use, so rename them together.
            // The second state mirrors the first: each x changes its sign, each y stays.
            choreographer.states =
            [
                new("left", new(-0.5f, 0), new(0.5f, 0), new(30, 60)),
                new("right", new(0.5f, 0), new(-0.5f, 0), new(-30, 60)),
            ];
            (choreographer.initialState, choreographer.defaultTransitionLength) = ("left", 0.6f);
        });
    }

    private void AddBar(SceneObject body)
    {
        var track = body.AddPanel("Points", Theme.Panels.Bar).Row(700, 56, 60, 60).Object;
        // Starts half full, at 500 of 1000. Two presses of "Gain" reach the maximum, and four of
        // "Lose" reach zero.
        _bar = ValueBarLayout.Fill(track);
        (_bar.startingValue, _bar.startingMax) = (500, 1000);
    }

    /// <summary>
    /// The actions read the fields when a button is pressed, not here, and do nothing while a field
    /// is null.
    /// </summary>
    private void AddButtons(SceneObject body, UIManager hub)
    {
        (string Text, Action Do)[] all =
        [
            ("Hide", () => _shutter?.Hide()), ("Show", () => _shutter?.Show()), ("Pulse", () => _shutter?.Pulse()),
            ("Left", () => _choreographer?.TransitionTo("left")), ("Right", () => _choreographer?.TransitionTo("right")),
            ("Banner", () => hub.notificationMgr.ShowNotification("Marta", "Another match tonight?", hub.notificationMgr.iconMessage, (_, _) => { })),
            ("Lose", () => _bar?.Value -= 125), ("Gain", () => _bar?.Value += 250),
        ];
        // Three to a row: the remainder picks the column, the quotient the row. "Right", at index
        // 4, lands at x 230 and y 124. The eight buttons take rows at 240, 124 and 8, so a tenth
        // would fall below the edge.
        for (var i = 0; i < all.Length; i++)
            body.AddButton(all[i].Text, all[i].Text, Theme.Buttons.Normal, all[i].Do).At(Anchor.BottomLeft, 8 + i % 3 * 222, 240 - i / 3 * 116, 212, 100);
    }
}
