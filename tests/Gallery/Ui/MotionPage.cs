/*
 * Shows a prize card that springs up to its full size while confetti falls behind it. Build hangs
 * a Pop on the card and hands its Restart to the button, so a press plays the entrance again.
 * ConfettiShow runs on its own: it sets up colours and triangles once, then moves the pieces and
 * rewrites their corners in every frame. Both go by App.Clock.Delta, so their speed doesn't depend
 * on the frame rate.
 */
namespace Zendria.Gallery.Ui;

/// <summary>A reward that pops in, with a mesh of confetti behind it.</summary>
internal sealed class MotionPage : IGalleryScene
{
    public string Name => "Ui/Motion";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "You won!");
        body.AddGroup("Confetti").AddComponent<ConfettiShow>();
        var card = body.AddPanel("Prize", Theme.Panels.Card).Centered(Anchor.Center, 0, 40, 480, 560);
        var pop = card.Object.AddComponent<Pop>();
        card.Object.AddIcon(IconSet.Trophy).Centered(Anchor.Center, 0, 70, 300, 300);
        card.Object.AddLabel("Name", "Summer Cup", Theme.Texts.Heading).At(Anchor.Bottom, 0, 110, 440, 60);
        card.Object.AddLabel("Prize", "250 coins for the club", Theme.Texts.Body).At(Anchor.Bottom, 0, 50, 440, 60);
        body.AddButton("Again", "AGAIN", Theme.Buttons.Prize, pop.Restart, IconSet.Replay).At(Anchor.Bottom, 0, 60, 340, 104);
    }

    private sealed class Pop : Component
    {
        /// <summary>
        /// How far the entrance has come, from 0 to 1. Setting it to 0 is all a replay needs, as
        /// OnFrame goes on from there.
        /// </summary>
        private float _phase;

        public void Restart() => _phase = 0;

        protected override void OnFrame()
        {
            // Held at 1 once the time is up, so the card keeps its final size however long the
            // page stays open.
            _phase = Math.Min(1, _phase + App.Clock.Delta / Theme.Motions.PopTime);
            var size = Theme.Motions.Overshoot(_phase);
            Transform.LocalScale = new Vector3(size, size, 1);
        }
    }

    private sealed class ConfettiShow : Component
    {
        private const int Count = 140;

        private static readonly Color[] s_colors = [Theme.Colors.Sun, Theme.Colors.Grass, Theme.Colors.Berry, Theme.Colors.Sky, Theme.Colors.Snow];

        /// <summary>
        /// The fixed seed gives the same confetti in every run.
        /// </summary>
        private readonly Random _random = new(7);
        /// <summary>
        /// X and Y are the centre, Z is the angle in radians, and W is the falling speed, from 90
        /// to 250 units a second.
        /// </summary>
        private readonly Vector4[] _pieces = new Vector4[Count];
        private ElementMesh? _mesh;

        protected override void OnCreated()
        {
            _mesh = Object.AddComponent<ElementMesh>();
            (_mesh.Positions, _mesh.Colors, _mesh.Triangles) = (new Vector2[Count * 4], new Color[Count * 4], new ushort[Count * 6]);
            for (var i = 0; i < Count; i++)
            {
                _pieces[i] = new Vector4(_random.Next(-360, 360), _random.Next(-640, 640), _random.NextSingle() * 6, 90 + _random.NextSingle() * 160);
                for (var k = 0; k < 4; k++) _mesh.Colors[i * 4 + k] = s_colors[i % s_colors.Length];
                // The digits are the corners of two triangles, 0-1-2 and 2-3-0. For piece 1 they
                // become 4, 5, 6 and 6, 7, 4. The highest index is 559, well within a ushort.
                for (var k = 0; k < 6; k++) _mesh.Triangles[i * 6 + k] = (ushort)(i * 4 + "012230"[k] - '0');
            }
        }

        protected override void OnFrame()
        {
            for (var i = 0; i < Count; i++)
            {
                // Vector4 is a struct: without ref the changes would go to a copy and the piece
                // would stand still.
                ref var piece = ref _pieces[i];
                piece.Y -= piece.W * App.Clock.Delta;
                // Adding the full height keeps what the piece fell too far: -645 becomes 635.
                if (piece.Y < -640) piece.Y += 1280;
                piece.Z += App.Clock.Delta * 4;
                Place(i, piece);
            }
        }

        private void Place(int index, Vector4 piece)
        {
            var (sin, cos) = MathF.SinCos(piece.Z);
            var along = new Vector2(cos, sin) * 11;
            // The cosine narrows the piece to a line and turns it over, which looks like tumbling.
            // The factor 1.7 keeps this out of step with the spin.
            var across = new Vector2(-sin, cos) * 7 * MathF.Cos(piece.Z * 1.7f);
            // The span is a view of the mesh's own array, so writing the corners changes Positions
            // directly. Their order has to match the triangles set in OnCreated.
            var corners = _mesh!.Positions.AsSpan(index * 4, 4);
            var center = new Vector2(piece.X, piece.Y);
            corners[0] = center - along - across;
            corners[1] = center + along - across;
            corners[2] = center + along + across;
            corners[3] = center - along + across;
        }
    }
}
