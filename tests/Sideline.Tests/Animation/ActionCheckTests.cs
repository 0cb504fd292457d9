using Sideline.ContentBuilder;
using Zanra;

namespace Sideline.Tests;

public sealed class ActionCheckTests
{
    private readonly Repertoire _repertoire = new("MD");

    [Theory]
    [InlineData("layupshot", "ball_out", false, null)]
    [InlineData("layupshot", "ball_in", false, "layupshot_lhand.move")]
    [InlineData("layupshot", "ball_out", true, "\"layupshot_lv2\", which is no move")]
    [InlineData("layupshoot", "ball_out", false, "\"layupshoot\", which is no move")]
    public void Every_form_of_a_declared_clip_must_exist_with_its_events(
        string clip, string needs, bool hasLevel2, string? mistake)
    {
        ActionClips declared = new()
        {
            Style = AnimationInventory.StyleType.rhandAndlHand,
            Events = [needs],
            Items = [new(clip) { HasLevel2 = hasLevel2 }],
        };
        ActionCheck check = new(
            new Dictionary<CharacterBehaviour.ID, ActionClips> { [CharacterBehaviour.ID.Layup] = declared }, []);

        List<Mistake> mistakes = check.Plan([.. _repertoire.Moves.Files.Values]).Single().Make().Mistakes;

        Assert.Equal(mistake is null, mistakes.Count == 0);
        Assert.Contains(mistake ?? "", string.Concat(mistakes));
    }
}
