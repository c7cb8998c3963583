using System.Text;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>A compiled shader and the places of its parameters. Setting a parameter that it lacks does nothing.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly uint _id;
    private readonly Dictionary<string, int> _places = [];

    public ShaderProgram(string vertexFile, string fragmentFile, params ReadOnlySpan<string> defines)
    {
        fixed (byte* vertex = Encoding.UTF8.GetBytes(ShaderSource.Read(vertexFile, defines) + '\0'))
        fixed (byte* fragment = Encoding.UTF8.GetBytes(ShaderSource.Read(fragmentFile, defines) + '\0'))
            _id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault()) EngineLog.Error($"Shader {vertexFile} with {fragmentFile} doesn't compile.");
    }

    public void Use() => Rlgl.EnableShader(_id);

    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int, 1);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, in Matrix4x4 matrix)
    {
        // The binding wants matrices for column vectors; ours are for row vectors.
        if (PlaceOf(name) is var place and >= 0) Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(matrix));
    }

    private void Set(string name, void* value, ShaderUniformDataType type, int count)
    {
        if (PlaceOf(name) is var place and >= 0) Rlgl.SetUniform(place, value, (int)type, count);
    }

    private int PlaceOf(string name)
    {
        if (_places.TryGetValue(name, out var place)) return place;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) place = Rlgl.GetLocationUniform(_id, (sbyte*)text);
        return _places[name] = place;
    }
}
