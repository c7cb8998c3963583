/*
 * Assembles a shader's text from resources embedded in the assembly. Read writes the version and
 * the defines ahead of the file, because GLSL wants #version first and the file's conditions need
 * the defines. Append then copies line by line and calls itself for each include.
 */
using System.Text;

namespace Zendria.Engine.Graphics3D;

/// <summary>The shader texts that are built into the engine, with their includes put in.</summary>
internal static class ShaderSource
{
    private const string Include = "#include ";

    public static string Read(string file, ReadOnlySpan<string> defines)
    {
        var text = new StringBuilder("#version 330\n#define MAX_BONES 20\n");
        foreach (var define in defines) text.Append("#define ").Append(define).Append('\n');
        Append(text, file);
        return text.ToString();
    }

    private static void Append(StringBuilder text, string file)
    {
        var name = $"{typeof(ShaderSource).Namespace}.Shaders.{file}";
        using var stream = typeof(ShaderSource).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The engine has no shader '{file}'.");
        using var reader = new StreamReader(stream);
        while (reader.ReadLine() is { } line)
        {
            // Only a line that begins with the directive counts, and all the rest of it is the
            // file name, without quotes.
            if (line.StartsWith(Include, StringComparison.Ordinal)) Append(text, line[Include.Length..]);
            else text.Append(line).Append('\n');
        }
    }
}
