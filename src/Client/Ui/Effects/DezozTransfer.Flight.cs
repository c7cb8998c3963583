/*
 * Moves the coins and flares of a running transfer. LaunchAll gives each flyer a negative phase to
 * wait out; then FlyCoin and FlyFlare call Advance each frame to move the phase on, and Place to
 * turn it into a position. Coins and flares draw on separate budgets, and a flyer that arrives is
 * sent again as long as its budget lasts.
 */
namespace Zendria.Client.Ui.Effects;

public sealed partial class DezozTransfer
{
    private void LaunchAll(float step, float speed, float startScale, float endScale)
    {
        for (var i = 0; i < INSTANCES; i++)
        {
            var coin = _coins[i].Data;
            coin.amplitude = random.Between(0, 0.1f);
            coin.phase = -random.Between(step * i, step * (i + 0.5f));
            // Whole turns, one or two, so that a coin lands upright. Flares may stop at any angle.
            coin.revolutions = random.EitherSign(random.Next(1, 3));

            // Each flare sets out a little after its coin.
            var flare = _flares[i].Data;
            flare.amplitude = random.Between(0, 0.2f);
            flare.phase = -random.Between(step * (i + 0.5f), step * (i + 1));
            flare.revolutions = random.EitherSign(random.Between(1, 5));
            flare.scale = random.Between(0.1f, 1);
            Launch(_coins[i], speed, startScale, endScale);
            Launch(_flares[i], speed, startScale, endScale);
        }
    }

    private void Launch(Flyer flyer, float speed, float startScale, float endScale)
    {
        var data = flyer.Data;
        data.frequency = random.Between(MathF.PI / 2, MathF.PI);
        data.offset = random.Between(0, MathF.Tau);
        data.speed = random.Between(0.8f, 1.2f) * speed;
        (data.startScale, data.endScale) = (startScale, endScale);
        data.dontRespawn = false;
        // Hidden while it waits; Advance shows it when its phase reaches 0.
        flyer.Graphic.Enabled = false;
    }

    private bool FlyCoin(Flyer coin, float seconds)
    {
        var flies = Advance(coin, seconds, ref _budget, out var arrived);
        // Comes before the check below, so that the last coin flashes too although it flies no
        // further.
        if (arrived) _flareFlash = 1;
        if (!flies) return false;
        var (way, swell) = Place(coin);
        var data = coin.Data;
        coin.Rect.LocalScale = new Vector3((1 + 0.2f * swell) * float.Lerp(data.startScale, data.endScale, way));
        return true;
    }

    private bool FlyFlare(Flyer flare, float seconds)
    {
        if (!Advance(flare, seconds, ref _flareBudget, out _)) return false;
        var (way, swell) = Place(flare);
        var data = flare.Data;
        flare.Rect.LocalScale = new Vector3((1 + swell) * data.scale * float.Lerp(data.startScale, data.endScale, way));
        // Rises quickly at first and ends at half strength: half way along it is already at 0.375.
        flare.Graphic.Color = Color.Lerp(s_colorTransp, s_colorFull, (1 - (1 - way) * (1 - way)) * 0.5f);
        return true;
    }

    /// <summary>False once the flyer is done for good: it arrived or was due, and the budget is spent.</summary>
    private bool Advance(Flyer flyer, float seconds, ref int budget, out bool arrived)
    {
        var data = flyer.Data;
        arrived = false;
        if (data is { phase: > 1, dontRespawn: true }) return false;
        var before = data.phase;
        data.phase += seconds * data.speed;
        // With a step of 0.05, a phase of -0.02 becomes 0.03 and launches, while 0.98 becomes 1.03
        // and arrives.
        var launched = before < 0 && data.phase >= 0;
        arrived = !launched && data.phase > 1;
        if (!launched && !arrived) return true;
        // First launches and repeats each cost one, so the budget counts flights and not flyers.
        if (budget < 1)
        {
            (flyer.Graphic.Enabled, data.phase, data.dontRespawn) = (false, 2, true);
            return false;
        }
        budget--;
        flyer.Graphic.Enabled = true;
        // Keeps the overshoot, so 1.03 goes on at 0.03 and no time is lost.
        if (arrived) (data.phase, data.offset) = (data.phase - 1, random.Between(0, MathF.Tau));
        return true;
    }

    /// <summary>Returns how far the flyer is on its way, and the swell that is greatest half way.</summary>
    private (float Way, float Swell) Place(Flyer flyer)
    {
        var data = flyer.Data;
        var way = Theme.Motions.Smooth(data.phase);
        var swell = MathF.Sin(way * MathF.PI);
        // The swell is 0 at both ends, so the wobble never shifts the start or the landing.
        var wobble = MathF.Sin(data.offset + way * data.frequency) * data.amplitude * swell;
        if (_source is { } source) flyer.Rect.Position = source.Position + (_direction * way + _right * wobble) * _distance;
        flyer.Rect.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, way * data.revolutions * MathF.Tau);
        return (way, swell);
    }
}
