using System.Numerics;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Model;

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
}
