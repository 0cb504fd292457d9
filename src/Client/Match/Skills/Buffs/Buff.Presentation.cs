/*
 * Keeps, by buff index, which signs and effects are shown on whom, so that a later stop needs only
 * the index. ReadPresentation, called for each table row by Initialize, sets up the keys with
 * empty records; PlayUI and PlayFX fill them and StopUI and StopFX empty them again. Effects end
 * by themselves through a routine, while a sign stays recorded until StopUI.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Showing buffs, for scripts that want to do that themselves, and when not to.</content>
public sealed partial class Buff
{
    private const string MARKED = "marked";
    private const string NICEPASS = "nicepass";
    private const string WIDEOPEN = "wideopen";

    private readonly Dictionary<int, FXBuff> fxDictionary = [];
    private readonly Dictionary<int, UIBuff> uiDictionary = [];
    private readonly Dictionary<int, BallBuff> ballBuffDictionary = [];

    /// <summary>Whether a buff's signs must give way to those of the shot or pass that is under way.</summary>
    public bool IgnoreUI(int index)
        => ballBuffDictionary.TryGetValue(index, out BallBuff hides) && Ball.Instance is { state: { } ball } held
            && ((hides.marked && ball.marked)
                || (hides.nicepass && ball.HelpsShot(held.owner?.currentBehaviour?.shotBegan ?? GameTime.local))
                || (hides.wideopen && ball.wideopen));

    /// <summary>Shows a sign over a character, with a bar that runs down for some seconds if it has one.</summary>
    public void PlayUI(Character? character, string? fileName, int index, float duration)
    {
        if (IgnoreUI(index) || character == null || string.IsNullOrEmpty(fileName))
        {
            return;
        }

        // Stopped first, so that a sign that is already up starts over.
        character.effect.Stop(fileName);
        SceneObject? shown = character.effect.Play(fileName);
        // A sign without a key is still shown, but is not recorded, so StopUI cannot end it.
        if (uiDictionary.ContainsKey(index))
        {
            uiDictionary[index] = new UIBuff(character, fileName);
        }

        shown.OrNull()?.Get<UISliderAnimation>()?.Play(duration);
    }

    public void StopUI(int index)
    {
        if (!uiDictionary.TryGetValue(index, out UIBuff shown))
        {
            return;
        }

        if (shown.character != null && !string.IsNullOrEmpty(shown.fileName))
        {
            shown.character.effect.Stop(shown.fileName);
        }

        // The key stays with an empty record: a second stop does nothing, and the next PlayUI can
        // record its sign.
        uiDictionary[index] = default;
    }

    /// <summary>Plays effects on a character and stops them after some seconds.</summary>
    public void PlayFX(Character character, List<string> fileNames, int index, float delay)
    {
        if (!fxDictionary.TryGetValue(index, out FXBuff playing))
        {
            return;
        }

        // The old wait must end too. With a delay of 5 seconds and a second call after 3, it would
        // otherwise stop the new effects at 5 instead of 8.
        if (playing.deferred is not null)
        {
            fileNames.ForEach(character.effect.Stop);
            playing.deferred.Stop();
        }

        fileNames.ForEach(name => character.effect.Play(name));
        // The caller's list itself is kept, not a copy, and StopFX goes by what it holds then.
        fxDictionary[index] = new FXBuff(character, fileNames, Run(StopFXLater(index, delay)));
    }

    public void StopFX(int index)
    {
        if (!fxDictionary.TryGetValue(index, out FXBuff playing))
        {
            return;
        }

        fxDictionary[index] = default;
        playing.deferred?.Stop();
        if (playing.character != null)
        {
            playing.fileNames?.ForEach(playing.character.effect.Stop);
        }
    }

    private IEnumerator StopFXLater(int index, float delay)
    {
        yield return Wait.Seconds(delay);
        StopFX(index);
    }

    private void ReadPresentation(BuffTable.Row row)
    {
        if (row.fxFileName.Length > 0)
        {
            // TryAdd leaves the record of something already shown alone when Initialize runs
            // again.
            uiDictionary.TryAdd(row.index, default);
            fxDictionary.TryAdd(row.index, default);
        }

        if (row.ignoreUIStates.Length > 0)
        {
            // Lower case matches the constants, so a cell that names Marked and WideOpen gives
            // true, false, true.
            string[] marks = row.ignoreUIStates.ToLowerInvariant().Split(SEPERATORS);
            ballBuffDictionary.TryAdd(
                row.index, new BallBuff(marks.Contains(MARKED), marks.Contains(NICEPASS), marks.Contains(WIDEOPEN)));
        }
    }

    private readonly record struct FXBuff(Character? character, List<string>? fileNames, Routine? deferred);

    private readonly record struct UIBuff(Character? character, string? fileName);

    private readonly record struct BallBuff(bool marked, bool nicepass, bool wideopen);
}
