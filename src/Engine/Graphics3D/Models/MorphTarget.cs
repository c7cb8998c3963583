namespace Zendria.Engine.Graphics3D;

/// <summary>How far each vertex moves when a blend shape is fully on.</summary>
public sealed record MorphTarget(string Name, Vector3[] Offsets);
