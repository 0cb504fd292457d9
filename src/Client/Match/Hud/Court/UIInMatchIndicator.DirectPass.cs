using System.Globalization;
using Sideline;
using Letter = Zanra.DirectPass.IdentificationNumber;

namespace Zanra;

/// <content>The letters over the team-mates' heads, by which the user aims a direct pass.</content>
public partial class UIInMatchIndicator
{
    public const string DIRECT_PASS_PREFAB_PATH
        = "Assets/ZanraGame/Res/UIResources/DirectPass/Prefabs/directPass_{0}_mark_00.prefab";

    public SceneObject? directPassMarkRoot;
    public bool isDirectPassInitialized;

    /// <summary>The direct passes by the ids of their players; none before the first one.</summary>
    public Dictionary<uint, DirectPass>? directPassDictionary;

    public readonly Dictionary<Letter, SceneObject> directPassIndicatorDictionary = [];

    /// <summary>Notes that a player aims his passes, and makes the sign of a letter unless there is one.</summary>
    public void InitializeDirectPass(Character character, Letter identificationNumber)
    {
        if (character.skill.GetZanraBehaviour<DirectPass>() is not { } pass || directPassMarkRoot == null)
        {
            return;
        }

        (directPassDictionary ??= [])[character.charID] = pass;
        string path = string.Format(CultureInfo.InvariantCulture, DIRECT_PASS_PREFAB_PATH, identificationNumber);
        if (!directPassIndicatorDictionary.ContainsKey(identificationNumber)
            && AssetBundleLoader.LoadPrefab(path) is { } template)
        {
            directPassIndicatorDictionary[identificationNumber] = template.Copy(directPassMarkRoot);
            isDirectPassInitialized = true;
        }
    }

    public void DestroyDirectPass()
    {
        foreach (SceneObject mark in directPassIndicatorDictionary.Values)
        {
            mark.Destroy();
        }

        directPassIndicatorDictionary.Clear();
        directPassDictionary = null;
        isDirectPassInitialized = false;
    }

    /// <summary>Shows the letters of the user's team-mates, if he aims his passes, or hides them.</summary>
    public void ActiveDirectPassIndicator(bool value)
    {
        DirectPass? pass = value ? directPassDictionary?.GetValueOrDefault(Character.userCharID) : null;
        directPassMarkRoot?.Active = pass != null;
        if (pass == null)
        {
            return;
        }

        foreach ((Character mate, Letter letter) in pass.companionGroupList)
        {
            if (directPassIndicatorDictionary.TryGetValue(letter, out SceneObject? mark))
            {
                mark.Active = mate.Object.Active;
                PutOverHead(mark, mate);
            }
        }
    }
}
