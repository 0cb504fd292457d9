using System.Text.RegularExpressions;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Loads the shaders that lie in the program. GLSL has no #include, so it is resolved here.</summary>
internal static partial class ShaderFiles
{
    private const string Version = "#version 330\n";

    /// <summary>Makes a program of a vertex and a fragment shader.</summary>
    /// <param name="vertexFile">The first.</param>
    /// <param name="fragmentFile">The second.</param>
    /// <param name="define">A line for the fragment shader's beginning, to make variants of it.</param>
    public static ShaderProgram Load(string vertexFile, string fragmentFile, string define = "")
    {
        string fragmentCode = ReadWithIncludes(fragmentFile).Replace(Version, $"{Version}{define}\n");
        Shader shader = Raylib.LoadShaderFromMemory(ReadWithIncludes(vertexFile), fragmentCode);
        return Raylib.IsShaderValid(shader)
            ? new ShaderProgram(shader)
            : throw new InvalidOperationException($"The shader {vertexFile} + {fragmentFile} does not compile.");
    }

    private static string ReadWithIncludes(string file)
    {
        using Stream stream = typeof(ShaderFiles).Assembly.GetManifestResourceStream($"Shaders/{file}")
            ?? throw new FileNotFoundException($"There is no shader \"{file}\".");
        using StreamReader reader = new(stream);
        return IncludeLine().Replace(reader.ReadToEnd(), match => ReadWithIncludes(match.Groups["file"].Value));
    }

    [GeneratedRegex("^#include \"(?<file>[^\"]+)\"", RegexOptions.Multiline)]
    private static partial Regex IncludeLine();
}
