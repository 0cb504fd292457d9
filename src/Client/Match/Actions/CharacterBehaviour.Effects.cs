using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What an action shows on its character, and how it takes the player's input away for a moment.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>
    /// Loads the material that <see cref="StartMaterialCoroutine"/> shows; false when there is none at the path.
    /// </summary>
    public bool LoadMaterial(string path)
    {
        Material? loaded = string.IsNullOrEmpty(path) ? null : AssetBundleLoader.LoadAsset<Material>(path);
        eventMaterial = loaded ?? eventMaterial;
        return loaded is not null;
    }

    public void StartMaterialCoroutine()
    {
        if (eventMaterial is not null)
        {
            materialCoroutine?.Stop();
            materialCoroutine = Run(MaterialCoroutine(Define.MATERIAL_ROUTINE_DURATION));
        }
    }

    /// <summary>A routine that shows the loaded material for some seconds.</summary>
    public IEnumerator MaterialCoroutine(float seconds)
    {
        if (CharacterManager.Instance == null || character == null || eventMaterial is not { } material)
        {
            yield break;
        }

        CharacterManager.Current.UpdateMaterial(character, material, true);
        try
        {
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            CharacterManager.Instance?.UpdateMaterial(character, material, false);
        }
    }

    /// <summary>A routine, yet to be run, that plays an effect after some seconds.</summary>
    public IEnumerator DelayedPlayFx(string fxName, float time)
    {
        yield return Wait.Seconds(time);
        character.effect.Play(fxName);
    }

    /// <summary>Takes all input from the local player's character.</summary>
    public void DisableInputForSeconds(float time)
    {
        if (character.charType == CharacterType.USER_ORIGINAL)
        {
            character.input.DisableForSeconds(time, false, false, false, false, false, false);
        }
    }

    /// <summary>Takes the local player's input away until the state's clip has played.</summary>
    protected void DisableInputForClip() => DisableInputForSeconds(GetAnimLength(state.motionstate));

    /// <summary>Takes the special-move button from the local player's character.</summary>
    public void DisableVimorInputForSeconds(float time)
    {
        if (character.charType == CharacterType.USER_ORIGINAL)
        {
            character.input.DisableForSeconds(time, true, true, true, true, true, false);
        }
    }
}
