/*
 * Builds an OpenGL program from a vertex and a fragment file, and sets its uniforms by name. The
 * constructor has ShaderSource assemble both texts with the same defines, then compiles, attaches
 * and links them. Errors are logged, not thrown, so the object exists even when its shader failed.
 * Call Use before Set, since OpenGL writes uniforms to the program in use.
 */
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>A compiled shader and the places of its parameters. Setting a parameter that it lacks does nothing.</summary>
internal sealed class ShaderProgram
{
    /// <summary>
    /// Created before the constructor's body runs, because Compile attaches each shader to it.
    /// </summary>
    private readonly uint _id = Gl.CreateProgram();
    /// <summary>
    /// Also remembers -1 for missing names, so that each name is looked up just once.
    /// </summary>
    private readonly Dictionary<string, int> _places = [];

    public ShaderProgram(string vertexFile, string fragmentFile, params ReadOnlySpan<string> defines)
    {
        var vertex = Compile(ShaderType.VertexShader, vertexFile, defines);
        var fragment = Compile(ShaderType.FragmentShader, fragmentFile, defines);
        Gl.LinkProgram(_id);
        if (Gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
            EngineLog.Error($"Shader {vertexFile} doesn't fit {fragmentFile}: {Gl.GetProgramInfoLog(_id)}");
        // An attached shader is only marked for deletion here; OpenGL frees it together with the
        // program.
        Gl.DeleteShader(vertex);
        Gl.DeleteShader(fragment);
    }

    public void Use() => Gl.UseProgram(_id);

    public void Set(string name, int value) => Gl.Uniform1(PlaceOf(name), value);

    public void Set(string name, float value) => Gl.Uniform1(PlaceOf(name), value);

    public void Set(string name, Vector3 value) => Gl.Uniform3(PlaceOf(name), value);

    public void Set(string name, Vector4 value) => Gl.Uniform4(PlaceOf(name), value);

    public unsafe void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Gl.Uniform4(PlaceOf(name), (uint)values.Length, (float*)first);
    }

    // Its rows for row vectors lie in memory as OpenGL wants the columns for column vectors.
    public unsafe void Set(string name, in Matrix4x4 matrix)
    {
        // No transposing: a translation in M41 to M43 is at floats 12 to 14, the start of OpenGL's
        // fourth column.
        fixed (Matrix4x4* first = &matrix) Gl.UniformMatrix4(PlaceOf(name), 1, false, (float*)first);
    }

    private uint Compile(ShaderType kind, string file, ReadOnlySpan<string> defines)
    {
        var shader = Gl.CreateShader(kind);
        Gl.ShaderSource(shader, ShaderSource.Read(file, defines));
        Gl.CompileShader(shader);
        if (Gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0) EngineLog.Error($"Shader {file} doesn't compile: {Gl.GetShaderInfoLog(shader)}");
        Gl.AttachShader(_id, shader);
        return shader;
    }

    /// <returns>-1 for a parameter that the shader lacks.</returns>
    private int PlaceOf(string name)
    {
        // OpenGL ignores a uniform set at place -1, so callers needn't know which parameters a
        // shader has.
        if (!_places.TryGetValue(name, out var place)) _places[name] = place = Gl.GetUniformLocation(_id, name);
        return place;
    }
}
