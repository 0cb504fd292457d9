/*
 * Makes one job for each recipe below the folder, except the court recipe, which gets no job but
 * is an input of every other one. A job reads the court, then the parts of its recipe, and lets
 * the maker for each part's kind throw the flights. The filler, the proof and the figures work on
 * that one list before its flights become assets. A RecipeException from any of these steps ends
 * the work and is reported as a mistake.
 */
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Throws balls until every flight of the recipes is there: shots, dunks, tosses and passes that look different, stay
/// on the court and pass the basket from every hand. A recipe whose flights leave a gap on the court is a mistake.
/// </summary>
internal sealed class FlightProducer : IProducer
{
    private const string Folder = "Flights/";
    private const string CourtRecipe = Folder + "court.txt";
    private const string Target = "Assets/ZanraGame/Res/BallAnimations/";

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Folder, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        SourceFile? court = files.FirstOrDefault(file => file.Path == CourtRecipe);
        return files.Where(file => file != court)
            .Select(file
                => new Job($"flights-{Path.GetFileNameWithoutExtension(file.Path)}", [file, court!],
                    () => Make(file, court!)));
    }

    private static Production Make(SourceFile recipe, SourceFile courtRecipe)
    {
        Production production = new();
        // The exception knows only a line number, so this tracks which file is being read: the
        // court recipe first, the job's own recipe once the court is known.
        SourceFile file = courtRecipe;
        try
        {
            Court court = Court.Read(TextOf(courtRecipe));
            file = recipe;
            List<RecipePart> parts = RecipePart.ReadAll(TextOf(recipe));
            List<BallAnimation> flights = [.. parts.SelectMany(part => MakePart(court, part))];
            // The filler must come before the proof, so that the proof judges the list as it will
            // be written.
            new CellFiller(court).Fill(flights);
            FlightProof proof = new(court, flights);
            // The proof throws on a gap before any asset is added, so such a recipe gives a
            // mistake and no flights.
            production.Remarks.AddRange(parts.SelectMany(part => part.All("covers")).Select(proof.Check));
            production.Remarks.AddRange(ShotFigures.Describe(flights));
            production.Assets.AddRange(flights.Select(flight =>
                new BundleItem($"{Target}{flight.name}.asset", FlightFormat.AssetKind, FlightFormat.Write(flight))));
        }
        catch (RecipeException error)
        {
            production.Mistakes.Add(new Mistake(file.Path, error.Line, 1, error.Message));
        }

        return production;
    }

    private static IEnumerable<BallAnimation> MakePart(Court court, RecipePart part) => part.Kind switch
    {
        "shots" => new ShotMaker(court, part).Make(),
        "tosses" => new TossMaker(court, part).Make(),
        "passes" => new PassMaker(part).Make(),
        _ => throw new RecipeException(part.Line, $"\"{part.Kind}\" is none of shots, tosses, passes."),
    };

    private static string TextOf(SourceFile file) => System.Text.Encoding.UTF8.GetString(file.Bytes);
}
