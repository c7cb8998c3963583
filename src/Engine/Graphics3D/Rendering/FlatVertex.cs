using System.Runtime.InteropServices;

namespace Zendria.Engine.Graphics3D;

/// <summary>A corner of something see-through, in the world. The colour is premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct FlatVertex(Vector3 Position, Vector2 Uv, Vector4 Color);
