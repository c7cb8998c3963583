using System.Numerics;
using Zendria.Core.Model;

namespace Zendria.Client.MatchScene.Control;

// A cell is one unit of the world. Columns grow with x; rows grow against z, so that row 0 lies at the far end.
public sealed partial class DoZiriVadeded
{
    public Vector3 fieldBoundA { get; private set; }

    public Vector3 fieldBoundB { get; private set; }

    /// <summary>Halves are whole numbers: a column's middle line has a whole x.</summary>
    public void ApplyFieldParameters()
    {
        var (halfWidth, halfLength) = (rules.FieldWidth / 2, rules.FieldLength / 2);
        fieldBoundA = new Vector3(-halfWidth, 0, -halfLength);
        fieldBoundB = new Vector3(halfWidth, 0, halfLength);
        cameraController.SetBounds(fieldBoundA, fieldBoundB);
    }

    public Vector3 FieldToWorldCoords(float x, float y) =>
        new(x + fieldBoundA.X, (fieldBoundA.Y + fieldBoundB.Y) / 2, fieldBoundB.Z - y - 0.5f);

    public Vector3 FieldToWorldCoords(Vector2 place) => FieldToWorldCoords(place.X, place.Y);

    public Vector3 FieldToWorldCoords(FPoint cell) => FieldToWorldCoords(cell.X, cell.Y);

    public Vector2 WorldToFieldCoords(float x, float y, float z) => new(x - fieldBoundA.X, fieldBoundB.Z - z - 0.5f);

    public Vector2 WorldToFieldCoords(Vector3 place) => WorldToFieldCoords(place.X, place.Y, place.Z);
}
