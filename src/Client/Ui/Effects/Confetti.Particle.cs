/*
 * The state of one slot in the particle array, changed in place by reference and overwritten when
 * a dead slot is used again.
 */
namespace Zendria.Client.Ui.Effects;

public sealed partial class Confetti
{
    private struct Particle
    {
        public bool alive;
        public Vector2 position;
        public Vector2 velocity;
        public float angle;
        public float spin;
        /// <summary>0 at birth, 1 at death.</summary>
        public float life;
        /// <summary>
        /// One over the lifetime, so 0.5 for two seconds.
        /// </summary>
        public float decayRate;
        public float size;
        public int spriteStripe;
        public int frameOffset;
        public int gradientID;
    }
}
