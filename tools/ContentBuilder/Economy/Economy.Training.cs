using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    private const int FirstBook = 30000;
    private const int RatingsWithBooks = 12;
    private const int RatingsWithSteps = 10;

    private static readonly string[] s_readersOfBooks = ["", "C", "PF", "SF", "PG", "SG"];

    public BundleItem Teams() => Records(Own("training_teams").Select(row =>
    {
        int id = row.Int("id");
        return new TrainingTeam(
            id,
            $"team{id}",
            "",
            (TrainingType)row.Int("size"),
            (TrainingDifficulty)row.Int("difficulty"),
            $"TrainingTeam_{id}",
            $"TrainingTeamDesc_{id}",
            [.. Team(row, "players").Select(player => new TrainingPlayer(player.Int("id"), player.Text("name")))]);
    }));

    /// <summary>A book of each grade for each rating, for everybody and for each position.</summary>
    public BundleItem TrainingBooks() => Records(Enumerable.Range(1, RatingsWithBooks)
        .SelectMany(
            rating => s_readersOfBooks.Index().SelectMany(
                reader => Own("training_books").Select(grade => (rating, reader, grade))))
        .Select((book, i) => new TrainingBook(
            FirstBook + (100 * book.rating) + (10 * book.reader.Index) + book.grade.Int("grade"),
            $"l{i + 1}",
            designName: "",
            desc: "",
            book.rating,
            book.reader.Item,
            player_id: 0,
            book.grade.Int("exp"),
            book.grade.Price(RewardKind.Coin))));

    /// <summary>The same steps for each rating of each character.</summary>
    public BundleItem TrainingLevels()
    {
        TrainingLevelValue[] steps = [.. Own("training_steps").Select(
            row => new TrainingLevelValue(row.Int("value"), row.Int("exp")))];
        return Records(Own("characters")
            .SelectMany(
                character => Enumerable.Range(1, RatingsWithSteps).Select(rating => (Id: character.Int("id"), rating)))
            .Select((each, i) => new TrainingLevel(i + 1, $"t{i}", "", each.Id, each.rating, steps)));
    }
}
