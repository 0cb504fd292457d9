/*
 * Turns the roster file among the build's additional files into C# source that gives each player a
 * constant, a shortcut and an enum member. The pipeline picks the file by the end of its path,
 * with backslashes made slashes first so that it matches on Windows too. Write reads the rows and
 * fills one template, and Lines makes each of its three lists from those same rows.
 */
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace RecordGenerator;

/// <summary>
/// Names every player of the roster: in <c>CharacterData</c> for the scripts, in <c>QuickStart</c> for its scenes.
/// </summary>
[Generator]
public sealed class PlayerNames : IIncrementalGenerator
{
    /// <inheritdoc/>
    public void Initialize(IncrementalGeneratorInitializationContext context)
        => context.RegisterSourceOutput(
            context.AdditionalTextsProvider
                .Where(file => file.Path.Replace('\\', '/').EndsWith("/Roster/players.csv"))
                .Select((file, cancel) => Write(file.GetText(cancel)!)),
            (output, text) => output.AddSource("PlayerNames.g.cs", SourceText.From(text, Encoding.UTF8)));

    /// <summary>
    /// Skips the heading line and keeps only the first two cells of a row: number, then name. A row
    /// "7,Ann" becomes "Ann = 7," in the enum.
    /// </summary>
    private static string Write(SourceText roster)
    {
        // What is no number or no name the content build refuses, with its line.
        string[][] players =
        [
            .. roster.Lines.Skip(1).Select(line => line.ToString().Split(','))
                .Where(cells => cells.Length > 1
                    && int.TryParse(cells[0], out _) && SyntaxFacts.IsValidIdentifier(cells[1])),
        ];
        // Double braces insert a value here and single ones are plain text, so the generated code
        // keeps its own braces.
        return $$"""
            #nullable enable
            namespace Config
            {
                partial record CharacterData
                {
                    /// <summary>The rows that scripts know by name.</summary>
                    public static class ID
                    {
            {{Lines(players, "public const int {1} = {0};")}}
                    }

                    /// <summary>Shortcuts to the rows; all are empty until <see cref="LinkConfig"/> has run.</summary>
                    public static partial class QC
                    {
            {{Lines(players, "public static CharacterData? {1} => Find(ID.{1});")}}
                    }
                }
            }

            partial class QuickStart
            {
                /// <summary>Everybody of the roster, by name.</summary>
                public enum Player
                {
            {{Lines(players, "{1} = {0},")}}
                }
            }
            """;
    }

    /// <summary>
    /// In the form, {0} is the number and {1} the name; any other brace would have to be doubled
    /// for string.Format.
    /// </summary>
    private static string Lines(string[][] players, string form)
        => string.Join("\n", players.Select(player => "        " + string.Format(form, player[0], player[1])));
}
