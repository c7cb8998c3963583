/*
 * Starts particles in dead slots of the fixed array. Step calls EmitDue after moving the local
 * clock, and EmitParticles calls EmitParticle directly for a burst. EmitParticle rolls the place
 * first, since the velocity may depend on it, and then the velocity, since the angle may follow
 * it.
 */
namespace Zendria.Client.Ui.Effects;

public sealed partial class Confetti
{
    private const float Degree = MathF.PI / 180;

    /// <summary>Starts what was due since the last frame, each as far on its way as it is late.</summary>
    private void EmitDue()
    {
        // An interval of 0 has to end the loop, which would otherwise never catch up with the
        // clock.
        while (_currentSpawnInterval > 0 && _localTime > _lastSpawnTime + _currentSpawnInterval && !(finite && totalCount < 1))
        {
            // Moves on by the interval and not to the present, so no time is lost. At 1.00 with
            // the last spawn at 0.88 and a steady 0.05, two start, 0.07 and 0.02 late.
            _lastSpawnTime += _currentSpawnInterval;
            _currentSpawnInterval = random.UpTo(emissionInterval, emissionVariation);
            var slot = FindDead();
            // With all slots alive this spawn is dropped, but it does not count against
            // totalCount.
            if (slot < 0) continue;
            _robin = (slot + 1) % _particles.Length;
            if (finite) totalCount--;
            EmitParticle(ref _particles[slot], _localTime - _lastSpawnTime);
        }
    }

    /// <summary>
    /// Begins at _robin, just past the slot used last, and returns -1 when nothing is dead.
    /// </summary>
    private int FindDead()
    {
        for (var i = 0; i < _particles.Length; i++)
        {
            var slot = (_robin + i) % _particles.Length;
            if (!_particles[slot].alive) return slot;
        }
        return -1;
    }

    private void EmitParticle(ref Particle particle, float offset)
    {
        var size = 1f;
        if (_maskPoints is { } points)
        {
            // Draws among all cells and not among the points: with 25 points in a 10 by 10 mask, a
            // quarter of the attempts succeed. A miss leaves the slot dead.
            var chosen = random.Next(_maskWidth * _maskHeight);
            // The emptier the mask, the fewer attempts succeed.
            if (chosen >= points.Length) return;
            (particle.position, size) = Place(points[chosen]);
        }
        else
        {
            particle.position = emissionCenter + FindOffset();
        }
        particle.velocity = distanceBasedVelocity ? FlyApart(particle.position - emissionCenter) : FlyInRange();
        // The quarter turn gives angle 0 to a particle that flies straight up.
        particle.angle = directionBasedAngle
            ? MathF.Atan2(particle.velocity.Y, particle.velocity.X) - MathF.PI / 2
            : random.UpTo(initialAngle, angleVariation) * Degree;
        particle.spin = random.UpTo(maxSpin, spinVariation);
        if (spinBothSides) particle.spin = random.EitherSign(particle.spin);
        particle.size = size * random.UpTo(maxSize, sizeVariation);
        particle.spriteStripe = separateStripes ? random.Next(_frames.Length) : 0;
        particle.frameOffset = randomizeStartingFrame ? random.Next(_frames[particle.spriteStripe].Length) : 0;
        particle.gradientID = random.Next(colorGradients.Count);
        particle.decayRate = 1 / random.UpTo(maxLifetime, lifetimeVariation);
        particle.life = particle.decayRate * offset;
        particle.position += particle.velocity * offset;
        particle.alive = true;
    }

    private Vector2 FindOffset()
    {
        if (!ovalArea) return emissionArea * (outlineOnly ? FindOnSquare() : new Vector2(random.Between(-1, 1), random.Between(-1, 1)));
        var (sin, cos) = MathF.SinCos(random.Between(0, MathF.Tau));
        // The root spreads them evenly over the disc.
        return emissionArea * new Vector2(cos, sin) * (outlineOnly ? 1 : MathF.Sqrt(random.NextSingle()));
    }

    private Vector2 FindOnSquare()
    {
        var (along, side) = (random.Between(-1, 1), random.EitherSign(1));
        return random.Next(2) == 0 ? new Vector2(side, along) : new Vector2(along, side);
    }

    private Vector2 FlyApart(Vector2 way)
    {
        var reach = ovalArea ? Math.Max(Math.Abs(emissionArea.X), Math.Abs(emissionArea.Y)) : emissionArea.Length() * 0.5f;
        var distance = way.Length();
        // A particle in the very centre has no direction to fly in, and dividing by its distance
        // would give NaN.
        if (reach <= 0 || distance <= 0) return Vector2.Zero;
        var factor = random.UpTo(normalizeVelocity ? 1 : distance / reach, speedVariation);
        return way / distance * factor * initalSpeed;
    }

    private Vector2 FlyInRange()
    {
        var share = random.NextSingle();
        var side = 2 * share - 1;
        // Pulls the share towards 0.5 and leaves 0, 0.5 and 1 where they are. At full weight 0.25
        // becomes 0.375, which in a range of 0 to 360 turns 90 degrees into 135.
        share += (side * Math.Abs(side) * 0.5f + 0.5f - share) * Math.Clamp(angleMidpointWeight, 0, 1);
        var (sin, cos) = MathF.SinCos((angleRangeStart + (angleRangeEnd - angleRangeStart) * share) * Degree);
        return new Vector2(cos, sin) * random.UpTo(initalSpeed, speedVariation);
    }
}
