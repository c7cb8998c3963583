/*
 * Shows one figure for each state of an animation graph, and can check the graph's transitions by
 * a script. Build makes the figures and gives each a StateRepeater, which holds it in its state
 * and writes the state's name below it. Script first takes the repeater from figure 0, kept in
 * _driven, and then sets parameters on it and waits for the state that should follow. Subclasses
 * only supply name, body and graph.
 */
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

/// <summary>A figure in every state of a graph; its script drives the first one through the transitions.</summary>
internal abstract class StatesPage(string name, string body, AnimatorController controller) : IGalleryScene
{
    private const int Columns = 5;
    /// <summary>
    /// The figure of state 0; null until Build has placed it.
    /// </summary>
    private Animator? _driven;

    public string Name => name;

    public void Build(Scene scene)
    {
        SampleCamera.Add(scene, new Vector3(0, 0.6f, 0.2f), pitch: 42, distance: 22, fieldOfView: 32);
        StadiumBuilder.Build(scene, StadiumLook.All[4], FieldPlan.Default);
        SampleCheers.Add(scene);
        var teams = new SampleTeams(scene);
        var kit = SampleKit.Paint(Color.Hex(0xE8373E), Color.White, 7, striped: false);
        for (var i = 0; i < controller.States.Count; i++)
        {
            // Figure 7 is in column 2 and row 1, so it stands at x = 0 and z = 3.5. The division
            // by Columns is one of integers and drops the rest.
            var place = new Vector3((i % Columns - (Columns - 1) / 2f) * 1.35f, 0, 5.6f - i / Columns * 2.1f);
            var animator = teams.Add(body, i, place, 180, kit, controller);
            animator.Object.AddComponent<StateRepeater>(repeater => repeater.State = controller.States[i].Name);
            if (i == 0) _driven = animator;
        }
    }

    public void Script(GalleryScript script)
    {
        // With the repeater in place, the figure would be pulled back to its own state as soon as
        // a transition left it.
        script.Do("let the first figure follow its graph", () => Driven.Object.GetComponent<StateRepeater>()?.Destroy());
        // The order matters, as each step starts from the state that the one before has reached.
        Expect("Running", 1, "Run");
        Expect("Running", 0, "Idle");
        Expect("Stepping", 1, "StepOnSpot");
        Expect("Stepping", 0, "Idle");
        Expect("HighKick", 1, "KickHigh");
        Expect("LowKick", 1, "KickLow");
        Expect("Lob Duck", 1, "LobDuck");
        // Choosing the animation must not start it: the state stays LobDuck until the trigger is
        // set, and only then becomes Sad2. The idle pair below works in the same way.
        Expect("Sad Anim", 2, "LobDuck");
        Expect("Sad Trigger", 1, "Sad2");
        Expect("Idle Anim", 7, "Sad2");
        Expect("Idle Trigger", 1, "Gag7");
        script.Until("the gag ends by itself", () => Driven.State?.Name == "Idle");

        // Adds two steps, one that sets the parameter and one that waits for the state. The figure
        // is looked up inside the steps.
        void Expect(string parameter, int value, string state)
        {
            script.Do($"{parameter} = {value}", () => Set(Driven, parameter, value));
            script.Until($"{state} plays", () => Driven.State?.Name == state);
        }
    }

    private Animator Driven => _driven ?? throw new InvalidOperationException("The page isn't built.");

    private void Set(Animator animator, string parameter, int value)
    {
        var id = Animator.ParameterId(parameter);
        // The graph knows the kind of a parameter, so the script can write plain integers: 0 and 1
        // become false and true for a flag. A trigger ignores the value, and a name that the graph
        // doesn't know is treated as a float.
        switch (controller.Find(parameter)?.Kind)
        {
            case AnimatorParameterKind.Bool: animator.SetBool(id, value != 0); break;
            case AnimatorParameterKind.Int: animator.SetInteger(id, value); break;
            case AnimatorParameterKind.Trigger: animator.SetTrigger(id); break;
            default: animator.SetFloat(id, value); break;
        }
    }

    /// <summary>Plays one state again and again, and names it.</summary>
    private sealed class StateRepeater : LayerComponent
    {
        private static readonly int s_movementX = Animator.ParameterId("MovementX"), s_movementY = Animator.ParameterId("MovementY");
        private Animator? _animator;

        public string State { get; set; } = "";

        public override void Draw(SKCanvas canvas, int width, int height)
        {
            // No label without a current camera or a position in its view.
            if (Camera.Current?.WorldToViewport(Transform.Position) is not { } place) return;
            // Moves left by about half the text's width, 14.4 for a name of four letters. The
            // viewport counts upwards and the canvas downwards, hence 1 - Y.
            PlainText.Draw(canvas, State, place.X * width - State.Length * 3.6f, (1 - place.Y) * height + 24, 14);
        }

        protected override void OnFirstFrame() => _animator = Object.GetComponent<Animator>();

        protected override void OnFrame()
        {
            if (_animator is not { } animator) return;
            // Only the state Defend gets a sideways movement, swinging between -5 and 5 with the
            // clock; the others are shown running straight ahead.
            animator.SetFloat(s_movementX, State == "Defend" ? MathF.Sin(App.Clock.Time) * 5 : 0);
            animator.SetFloat(s_movementY, 5);
            // Played only when the graph has moved on to another state. Without the check, the
            // state would start afresh in each frame and never get past its beginning.
            if (animator.State?.Name != State) animator.Play(State, 0.1f);
        }
    }
}
