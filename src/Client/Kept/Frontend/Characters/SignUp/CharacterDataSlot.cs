/*
 * Shows one character's figure, level and whether the account has him, and hands a click to the
 * manager, which it reaches through the static instance.
 */
using Sideline;

/// <summary>A character in the list of a <see cref="ZanraGame_CharacterManager"/>.</summary>
public sealed class CharacterDataSlot : Component
{
    public CharacterFigure characterIcon = null!;
    public Label level = null!;

    /// <summary>Shown on whom the account has.</summary>
    public SceneObject isHasObj = null!;
    public SceneObject selectObj = null!;

    public CharacterData? data { get; private set; }

    public void SetData(CharacterData character)
    {
        data = character;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // Before SetData has run, character 0 and level 1 are used.
        characterIcon.Show(LineUp.SkinOf(data?.characterID ?? 0).model);
        level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), data?.Level ?? 1);
        // Comparing with true makes a missing manager count as not owned.
        isHasObj.Active = ZanraGame_CharacterManager.instance?.playerList
            .Exists(owned => owned.characterID == data?.characterID) == true;
    }

    public void SetSelectObjDisappear() => selectObj.Active = false;

    /// <summary>He was clicked.</summary>
    public void OnClick()
    {
        if (data is { } character)
        {
            // Choose takes the mark off every slot in the grid, this one included, so the own mark
            // must be set afterwards.
            ZanraGame_CharacterManager.instance?.Choose(character);
            selectObj.Active = true;
        }
    }
}
