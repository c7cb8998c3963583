namespace Zendria.Engine.Graphics3D;

/// <summary>A renderer that makes its see-through triangles anew for every picture.</summary>
internal interface IFlatShape
{
    void Fill(FlatBatch batch, Transform camera);
}
