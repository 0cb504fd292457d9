/*
 * Fills a column of buttons with the table's characters and another with the motions of the chosen
 * one. A click on a character swaps the model and rebuilds the motion buttons; a click on a motion
 * places the model and plays it. Both go by index into characterItems, so the buttons and that
 * list have to keep the same order. Save writes the same list back as text.
 */
using System.Globalization;
using System.Numerics;
using Sideline;
using static SkillReviewDatas;

/// <summary>
/// Shows a developer every motion of the preview's table, with any of its characters, and writes the table.
/// </summary>
public sealed class UISkillReviewRenderer : Component
{
    private const string Table = "assets/zanralobby/res2/Tables/skillreview.csv";
    /// <summary>
    /// Row has to write its values in this order.
    /// </summary>
    private const string Titles =
        "char_id,body_type,model_index,anim_type,offset_x,offset_y,offset_z,time,clip_name,skill_id,length,keys";

    /// <summary>How far from the rim a motion is shown for which that doesn't matter.</summary>
    private const float DistanceOfOthers = 4;

    public SceneObject characterButtonRoot = null!;
    public SceneObject animationButtonRoot = null!;
    public Transform modelRoot = null!;

    /// <summary>What every button is a copy of.</summary>
    public Button buttonPrefab = null!;
    public Transform targetRim = null!;

    private Animator? _model;

    /// <summary>The characters of the table, in its order.</summary>
    public List<CharacterItem> characterItems { get; } = [];

    public int currentCharacterIndex { get; private set; }

    public void LoadCharacterItem()
    {
        characterItems.Clear();
        characterItems.AddRange(SkillReviewDatas.instance.characters.Values);
    }

    /// <summary>Looks at another character.</summary>
    public void OnCharacterButtonClick(int index)
    {
        currentCharacterIndex = index;
        CharacterItem item = characterItems[index];
        _model.OrNull()?.Object.DestroyNow();
        // Without a known character there is no model, but his motions are still listed.
        _model = CharacterDataManager.instance.GetCharacterDataByID(item.charId) is { } character
            ? KoSkillReviewManager.LoadModel(character)?.Copy<Animator>(modelRoot.Object)
            : null;
        _model.OrNull()?.Controller = KoSkillReviewManager.LoadController($"{item.type}");
        Fill(animationButtonRoot, item.animations.Select(motion => motion.clipName), OnAnimationButtonClick);
    }

    /// <summary>Plays a motion of his, as far from the rim as the table says.</summary>
    public void OnAnimationButtonClick(int index)
    {
        AnimationItem motion = characterItems[currentCharacterIndex].animations[index];
        Vector3 distance = motion.offset == Vector3.Zero ? new Vector3(0, 0, DistanceOfOthers) : motion.offset;
        // The product drops the height, so he stands on the floor. With the rim at Z 12 and no
        // offset, he stands at Z 8.
        modelRoot.Position = (targetRim.Position - distance) * new Vector3(1, 0, 1);
        _model.OrNull()?.Play(motion.clipName);
    }

    /// <summary>Writes the table as it was read.</summary>
    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Table)!);
        // One row for each motion; a character without motions leaves none.
        File.WriteAllLines(Table, characterItems
            .SelectMany(item => item.animations.Select(motion => Row(item, motion)))
            .Prepend(Titles));
    }

    public void Reload()
    {
        // The table is read once.
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (CharacterDataManager.characterList.Count == 0)
        {
            HeroDataManager.LoadWithoutLobby();
        }

        // The template itself stays hidden; Fill switches its copies on.
        buttonPrefab.Object.Active = false;
        LoadCharacterItem();
        Fill(characterButtonRoot, characterItems.Select(item => $"{item.type}{item.charId}"), OnCharacterButtonClick);
        // The character comes first, because this click sets the index and the buttons that the
        // motion click relies on. Both need an entry at 0.
        OnCharacterButtonClick(0);
        OnAnimationButtonClick(0);
    }

    /// <summary>
    /// The invariant culture keeps a point in fractions, as a decimal comma would split a column.
    /// The keys are quoted because they contain commas themselves.
    /// </summary>
    internal static string Row(CharacterItem item, AnimationItem motion) => string.Create(
        CultureInfo.InvariantCulture,
        $"{item.charId},{item.type},@{item.modelIndex},{motion.type},{motion.offset.X},{motion.offset.Y},"
            + $"{motion.offset.Z},{motion.time},{motion.clipName},{motion.skillId},{motion.animLength},\"{Keys(motion.cmds)}\"");

    /// <summary>
    /// A direction below 0 and the command '0' are left out: direction 2 with J for 1 gives 2J_1,
    /// and neither for 1 gives _1. No steps give an empty text.
    /// </summary>
    private static string Keys(List<SkillKeyCmd>? steps) => string.Join(',', (steps ?? []).Select(
        step => string.Create(
            CultureInfo.InvariantCulture,
            $"{(step.dir < 0 ? "" : step.dir)}{(step.cmd == '0' ? "" : step.cmd)}_{step.duration}")));

    private void Fill(SceneObject root, IEnumerable<string> captions, Action<int> click)
    {
        // Goes through a copy of the children, so that destroying them can't disturb the loop.
        foreach (SceneObject old in root.Children.ToArray())
        {
            old.Destroy();
        }

        foreach ((int index, string caption) in captions.Index())
        {
            Button button = buttonPrefab.Object.Copy(root).Get<Button>()!;
            button.Text = caption;
            // The index is a new variable in each round, so every button keeps its own.
            button.Clicked.Add(() => click(index));
            button.Object.Active = true;
        }
    }
}
