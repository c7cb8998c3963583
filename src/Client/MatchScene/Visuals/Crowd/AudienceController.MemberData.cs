/*
 * Blends a spectator's postures into blend shape weights. Hold chooses a posture and its time;
 * Move counts that time down, eases the ramps and lets idle fill what the other postures leave.
 * The renderer gets new weights in Move alone, so Hold, Rest and copyFrom show from the next Move
 * on.
 */
namespace Zendria.Client.MatchScene.Visuals.Crowd;

public sealed partial class AudienceController
{
    /// <summary>One spectator: how he moves and what he wears.</summary>
    public sealed class MemberData(SkinnedMeshRenderer renderer)
    {
        private const float BlendSpeed = 2;

        /// <summary>
        /// How far he is in each posture, from 0 to 1, indexed by state like the two arrays below.
        /// </summary>
        private readonly float[] _ramp = new float[STATE_COUNT];
        private readonly float[] _weight = new float[STATE_COUNT];
        private readonly float[] _remaining = new float[STATE_COUNT];
        private float _phase;

        public float phaseOffset { get; set; }

        /// <summary>He does everything a little faster or slower than his neighbours.</summary>
        public float phaseSpeed { get; set; } = 1;

        /// <summary>Shown at the chosen density.</summary>
        public bool enabled
        {
            // The initial value goes straight to the backing field and does not run the setter, so
            // creating a MemberData does not switch its figure on or off.
            get;
            set
            {
                field = value;
                renderer.Object.SetActive(value);
            }
        } = true;

        public void Wear(Color shirt, Color pants, Color socks)
        {
            renderer.Material.SetColor("_RemapR", shirt);
            renderer.Material.SetColor("_RemapG", pants);
            renderer.Material.SetColor("_RemapB", socks);
        }

        /// <param name="number">His place in the crowd.</param>
        public void Support(Color club, int number) => ClubColors.Dress(renderer.Material, number, club);

        /// <summary>Holds a posture for some seconds, in place of the one before.</summary>
        public void Hold(int state, float seconds)
        {
            // The ramps stay, so the old posture fades out while the new one grows. Holding
            // IDLE_STATE merely ends the old one, as Move counts down from state 1.
            Array.Clear(_remaining);
            _remaining[state] = seconds;
        }

        public void Rest()
        {
            // The ramp is kept here too: he sinks back to idle over the next frames and does not
            // jump.
            Array.Clear(_remaining);
            Array.Clear(_weight);
        }

        /// <summary>Takes over another's movement, but not his clothes.</summary>
        public void copyFrom(MemberData other)
        {
            // Values are copied into his own arrays, so that a mark does not change when the
            // marked spectator moves on.
            other._ramp.CopyTo(_ramp, 0);
            other._weight.CopyTo(_weight, 0);
            other._remaining.CopyTo(_remaining, 0);
            (phaseOffset, phaseSpeed, _phase) = (other.phaseOffset, other.phaseSpeed, other._phase);
        }

        /// <param name="seconds">Since the last frame, in the match's own time.</param>
        public void Move(float seconds)
        {
            Span<float> shapes = stackalloc float[STATE_COUNT];
            var idle = 1f;
            // Idle has to come last, since it gets 1 less the sum of the other ramps. Below 0,
            // while several ramps overlap, Blend clamps it.
            for (var state = 1; state < STATE_COUNT; state++)
            {
                var wanted = _remaining[state] > 0;
                if (wanted) _remaining[state] -= seconds;
                // At a phaseSpeed of 1 a ramp takes half a second. After 0.25 seconds of applause
                // it is 0.5, idle is 0.5, and the applause shape swings between 20 and 30 instead
                // of 40 and 60.
                Blend(state, _ramp[state] + seconds * phaseSpeed * (wanted ? BlendSpeed : -BlendSpeed), shapes);
                idle -= _ramp[state];
            }

            Blend(IDLE_STATE, idle, shapes);
            foreach (var posture in s_states) renderer.SetBlendShapeWeight(posture.ID, shapes[posture.ID]);
            _phase += seconds * phaseSpeed;
        }

        private void Blend(int state, float ramp, Span<float> shapes)
        {
            var posture = s_states[state];
            _ramp[state] = Math.Clamp(ramp, 0, 1);
            var swing = MathF.Sin(phaseOffset + _phase * posture.phaseSpeed) * 0.5f + 0.5f;
            _weight[state] = _ramp[state] * float.Lerp(posture.oscilMin, posture.oscilMax, swing);
            // Idle and standing up share blend shape 1. The larger weight wins, or idle, blended
            // last, would overwrite the standing posture.
            shapes[posture.ID] = Math.Max(shapes[posture.ID], _weight[state]);
        }
    }
}
