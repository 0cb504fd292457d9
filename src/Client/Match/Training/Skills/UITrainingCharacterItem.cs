/*
 * Fills one entry of the character list: Initialize keeps the character and looks up its table
 * row, which supplies both pictures, while the name is localized from the character's ID; a click
 * hands the kept character to the training manager.
 */
using Sideline;

namespace Zanra;

/// <summary>One of the player's characters. A click has him train.</summary>
public sealed partial class UITrainingCharacterItem : Component
{
    public DrawingView model = null!;
    public DrawingView position = null!;
    public Label characterName = null!;
    public SceneObject selectImg = null!;

    public CharacterData data { get; private set; } = null!;

    public CharacterTable.Row? table { get; private set; }

    public void Initialize(CharacterData characterData)
    {
        data = characterData;
        table = GameManager.Current.trainingManager?.GetCharTable(characterData);
        // Without a row the pictures and name stay as copied, but data is already set and can be
        // compared.
        if (table is not null)
        {
            model.Drawing = AssetBundleLoader.LoadAsset<Drawing>(string.Format(PlayerIcons.HeadPath, table.skinID));
            position.Drawing = PlayerIcons.PositionOf(table.position);
            characterName.Text = Localization.Localize($"playername_{characterData.characterID}");
        }
    }

    public void OnCharacterItemClicked() => GameManager.Current.trainingManager?.UpdateCharacterData(data);
}
