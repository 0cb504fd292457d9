/*
 * Draws one room seat in one of two states, a chosen character or an empty place. SetData keeps
 * the character and calls UpdateUI, which looks up its record by characterID and falls back to
 * SetEmpty when there is none.
 */
using Sideline;

/// <summary>A seat of a room with the character that was chosen for it.</summary>
public sealed class MatchHeroSlot : Component
{
    public DrawingView heroIcon = null!;
    public Label heroName = null!;
    public Label? userName;
    public Label position = null!;
    public Label? heroLevel;
    public SceneObject readyObj = null!;

    /// <summary>What an empty seat shows.</summary>
    public SceneObject bgObj = null!;
    public CharacterData? data;

    public void SetData(CharacterData character, MatchUser? user)
    {
        data = character;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is null || CharacterDataManager.instance.GetCharacterDataByID(data.characterID) is not { } known)
        {
            // An id without a record ends here too; data is kept, so a later UpdateUI looks it up
            // again.
            SetEmpty();
            return;
        }

        (bgObj.Active, heroIcon.Object.Active) = (false, true);
        // For characterID 12 the path is Portraits followed by "2_12.png".
        heroIcon.Drawing = AssetBundleLoader.LoadSprite($"{MatchCharacterSlot.Portraits}2_{data.characterID}.png");
        Log.Info($"character name==>{known.characterName}");
        (heroName.Text, position.Text) = (known.characterName, known.position);
    }

    public void SetEmpty()
    {
        (bgObj.Active, heroIcon.Object.Active) = (true, false);
        heroName.Text = position.Text = "";
    }

    public void SetReady() => readyObj.Active = true;
}
