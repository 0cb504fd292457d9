/*
 * Decodes a file as UTF-8 and splits it at line feeds; a carriage return before one stays on its
 * line.
 */
using System.Text;

namespace Sideline.ContentBuilder.Sounds;

internal static class Lines
{
    public static string[] Of(SourceFile file) => Encoding.UTF8.GetString(file.Bytes).Split('\n');
}
