/*
 * Owns the particle array and the mesh buffers, and fills them anew in each step. Initialize gives
 * slot i the four vertices from i * 4 and the six indices from i * 6, then cuts the sheet into
 * frames. UpdateParticles later walks the slots, moves each living particle and writes its quad,
 * colour and frame. The count it returns tells Step whether to show the mesh and whether the
 * effect may end.
 */
namespace Zendria.Client.Ui.Effects;

public sealed partial class Confetti
{
    private const float EighthAngle = MathF.PI / 4;

    /// <summary>The lower left and upper right corner of every frame, for each stripe.</summary>
    private (Vector2 Min, Vector2 Max)[][] _frames = [];

    private void Initialize(ElementMesh mesh, int count)
    {
        _particles = new Particle[count];
        (mesh.Positions, mesh.Colors, mesh.Uvs) = (new Vector2[count * 4], new Color[count * 4], new Vector2[count * 4]);
        // Indices are ushorts and reach 65535, so 16384 particles are the most they can address.
        mesh.Triangles = new ushort[count * 6];
        for (var i = 0; i < count; i++)
        {
            var corner = i * 4;
            var triangles = mesh.Triangles.AsSpan(i * 6, 6);
            (triangles[0], triangles[1], triangles[2]) = ((ushort)corner, (ushort)(corner + 1), (ushort)(corner + 2));
            (triangles[3], triangles[4], triangles[5]) = ((ushort)(corner + 2), (ushort)(corner + 3), (ushort)corner);
        }
        CutSheet();
    }

    private void CutSheet()
    {
        var (width, height) = sheetSize;
        var stripes = new (Vector2, Vector2)[height][];
        for (var row = 0; row < height; row++)
        {
            stripes[row] = new (Vector2, Vector2)[width];
            for (var column = 0; column < width; column++)
            {
                // Row 0 is the top of the sheet, where v is highest. With 4 columns and 2 rows,
                // row 0 and column 1 give (0.25, 0.5) to (0.5, 1).
                stripes[row][column] = (
                    new Vector2((float)column / width, (height - row - 1f) / height),
                    new Vector2((column + 1f) / width, (float)(height - row) / height));
            }
        }
        // Without separate stripes all rows are joined into one, which is why stripe 0 then holds
        // every frame.
        _frames = separateStripes ? stripes : [[.. stripes.SelectMany(static stripe => stripe)]];
    }

    /// <summary>Moves and draws all particles. Returns how many were alive.</summary>
    private int UpdateParticles(ElementMesh mesh, float seconds)
    {
        var count = 0;
        for (var i = 0; i < _particles.Length; i++)
        {
            ref var particle = ref _particles[i];
            if (!particle.alive)
            {
                // All four corners fall on one point, so the quad covers nothing and its old
                // colours and frame do not matter.
                mesh.Positions.AsSpan(i * 4, 4).Clear();
                continue;
            }
            count++;
            Move(ref particle, seconds);
            DrawQuad(particle, mesh.Positions.AsSpan(i * 4, 4));
            mesh.Colors.AsSpan(i * 4, 4).Fill(colorGradients[particle.gradientID].Evaluate(particle.life));
            PickFrame(particle, mesh.Uvs.AsSpan(i * 4, 4));
        }
        return count;
    }

    // A particle that dies is still drawn in this frame.
    private void Move(ref Particle particle, float seconds)
    {
        particle.velocity += gravity * seconds;
        particle.position += particle.velocity * seconds;
        particle.angle += particle.spin * seconds;
        particle.life += particle.decayRate * seconds;
        if (particle.life <= 1) return;
        (particle.life, particle.alive) = (1, false);
    }

    private void DrawQuad(in Particle particle, Span<Vector2> corners)
    {
        var size = particle.size * sizeCurve.Evaluate(particle.life);
        // Pulls the sides together along the particle's angle. At 1 to 1 it is zero; at 1 to 2 and
        // angle 0 the half width falls from 0.707 to 0.207 of the size, while the half height
        // stays 0.707.
        var inset = Direction(particle.angle) * (1 - aspectRatio.X / aspectRatio.Y);
        var (first, third) = (Direction(particle.angle + EighthAngle), Direction(particle.angle + EighthAngle * 3));
        corners[0] = particle.position + size * (first - inset);
        corners[1] = particle.position - size * (third + inset);
        corners[2] = particle.position - size * (first - inset);
        corners[3] = particle.position + size * (third + inset);
    }

    private void PickFrame(in Particle particle, Span<Vector2> uvs)
    {
        var stripe = _frames[particle.spriteStripe];
        // The factor keeps a life of 1 on the last frame: 4 frames played once give 3.99996, so 3,
        // where 4 would wrap to the first.
        var played = (int)(particle.life * animationRepeats * stripe.Length * 0.99999f);
        var (min, max) = stripe[(particle.frameOffset + played) % stripe.Length];
        uvs[0] = max;
        uvs[1] = new Vector2(max.X, min.Y);
        uvs[2] = min;
        uvs[3] = new Vector2(min.X, max.Y);
    }

    private static Vector2 Direction(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector2(cos, sin);
    }
}
