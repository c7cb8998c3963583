using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    private PitchGrid _grid;

    public Vector3 fieldBoundA { get; private set; }

    public Vector3 fieldBoundB { get; private set; }

    public void ApplyFieldParameters()
    {
        _grid = new PitchGrid(rules);
        var (halfWidth, halfLength) = (rules.FieldWidth / 2, rules.FieldLength / 2);
        fieldBoundA = new Vector3(-halfWidth, 0, -halfLength);
        fieldBoundB = new Vector3(halfWidth, 0, halfLength);
        cameraController.SetBounds(fieldBoundA, fieldBoundB);
    }

    public Vector3 FieldToWorldCoords(float x, float y) => _grid.ToWorld(x, y);

    public Vector3 FieldToWorldCoords(Vector2 place) => FieldToWorldCoords(place.X, place.Y);

    public Vector3 FieldToWorldCoords(FPoint cell) => FieldToWorldCoords(cell.X, cell.Y);

    public Vector2 WorldToFieldCoords(float x, float y, float z) => _grid.ToField(x, z);

    public Vector2 WorldToFieldCoords(Vector3 place) => WorldToFieldCoords(place.X, place.Y, place.Z);

    // Decoration looks the same to both players: the same salt in the same turn of a match gives the same number.

    /// <summary>From the lowest value to just below the highest.</summary>
    public static int DetRandomRange(int min, int max, int salt) => min + DetHash(salt) % (max - min);

    /// <summary>In a thousand steps.</summary>
    public static float DetRandomRange(float min, float max, int salt) => min + (max - min) * (DetHash(salt) % 1000 / 1000f);

    /// <summary>From 0 to 0.99, in steps of a hundredth.</summary>
    public static float DetRandom01(int salt) => DetHash(salt) % 100 / 100f;

    private static int DetHash(int salt) => CosmeticRandom.Hash(netClient?.Seed ?? 0, s_match?.TurnID ?? 0, salt);
}
