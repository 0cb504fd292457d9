namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>
    /// The level that opens a slot brings a rune for it too, so one row says both. Kinds: attack, defence, body.
    /// </summary>
    public BundleItem Runes() => Json("ch_rune.txt", new
    {
        atk_open_list = RuneSlots(1),
        def_open_list = RuneSlots(2),
        hp_open_list = RuneSlots(3),
        runelist = Own("runes").Select(rune => new
        {
            id = rune.Int("id"),
            name = $"RUNENAME{rune.Int("id")}",
            desc = "RUNEDESC",
            type = rune.Int("kind"),
            rating = rune.Int("rating"),
            value = rune.Int("value"),
        }),
    });

    private IEnumerable<object> RuneSlots(int kind) => Own("runes").Where(rune => rune.Int("kind") == kind)
        .Select(rune => new { pos = rune.Int("pos"), level = rune.Int("level") });
}
