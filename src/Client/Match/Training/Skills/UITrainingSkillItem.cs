using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>A skill in the list. A click has it shown.</summary>
public sealed partial class UITrainingSkillItem : Component
{
    public Label title = null!;

    /// <summary>Says of a special move that no match has it.</summary>
    public SceneObject note = null!;
    public DrawingView icon = null!;
    public SceneObject selected = null!;

    private bool isVimor;

    public SkillTrainingTable.Row table { get; private set; } = null!;

    public int id => table.charBehavID;

    public bool isVimorStyle => SkillVimorStyleTable.Find_id(id) is not null;

    public void Initialize(SkillTrainingTable.Row table, bool isVimor)
    {
        (this.table, this.isVimor) = (table, isVimor);
        title.Text = Localization.Localize(table.nameKey);
        note.Active = Character.user?.skill.vimor?.IsOnlyTrained((ID)id) == true;
        icon.Drawing = AssetBundleLoader.LoadAsset<Drawing>(string.Format(ABNameConst.SkillIconPath, IconOf(id)));
        SetSelected(false);
    }

    public void SetSelected(bool bSelected) => selected.Active = bSelected;

    public void OnButtonClicked()
    {
        // The move first: its demonstration presses the button of the special move.
        if (isVimor)
        {
            Character.user?.skill.vimor?.Change((ID)id);
        }

        GameManager.Current.trainingManager?.UpdateTrainingState(TrainingManager.State.Description, id);
    }

    /// <summary>Needle has a way of her own with the shot that others share.</summary>
    private static int IconOf(int id)
        => id == (int)ID.ThreePointFreeThrow && Character.user?.table?.characterid == 28 ? 1215 : id;
}
