using System.Reflection;
using System.Reflection.Emit;
using Zanra;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Finds in the game's compiled code the keys that it hands to whatever plays a sound or speaks a line.
/// </summary>
internal static class SoundKeys
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>The keys that are put together while the game runs, or chosen far from where they are played.</summary>
    private static IEnumerable<(string Table, string Key)> Formed =>
    [
        .. Enumerable.Range(0, 3).Select(step
            => (SoundCheck.Effects, string.Format(null, VimorChargeShot.FILE_NAME_FORMAT, step))),
        (SoundCheck.Effects, StepSounds.Footstep),
        (SoundCheck.Effects, StepSounds.Landing),
        (SoundCheck.Cries, CharacterSound.DUNK),
        (SoundCheck.Cries, CharacterSound.TWO_POINT),
        (SoundCheck.Cries, CharacterSound.THREE_POINT),
        (SoundCheck.Cries, CharacterSound.PASS_REQUEST),
        .. SoundCheck.CalledActions,
    ];

    /// <summary>All keys, each with the table that must have it.</summary>
    public static IEnumerable<(string Table, string Key)> Of(Assembly game) => game.GetTypes()
        .Where(type => type.Namespace == nameof(Zanra))
        .SelectMany(type => type.GetMethods(Own))
        .SelectMany(PlayedBy)
        .Concat(Formed);

    /// <summary>
    /// The texts of a statement that ends in playing something, and of its class's methods that it asks.
    /// </summary>
    private static IEnumerable<(string Table, string Key)> PlayedBy(MethodInfo method)
    {
        List<string> texts = [];
        foreach (Instruction step in Instruction.AllOf(method))
        {
            if (step.Code == OpCodes.Ldstr)
            {
                texts.Add(method.Module.ResolveString(step.Token));
            }
            else if (Called(method, step) is { } called)
            {
                if (TableOf(called) is { } table)
                {
                    foreach (string key in texts.Where(text => text.Length > 0 && !text.Contains('{')))
                    {
                        yield return (table, key);
                    }

                    texts.Clear();
                }
                else if (called.ReturnType == typeof(string) && called.DeclaringType == method.DeclaringType)
                {
                    texts.AddRange(Instruction.AllOf(called).Where(each => each.Code == OpCodes.Ldstr)
                        .Select(each => called.Module.ResolveString(each.Token)));
                }
                else if (called.ReturnType == typeof(void) || TakesText(called))
                {
                    texts.Clear();
                }
            }
            else if (step.Code.Name!.StartsWith("st", StringComparison.Ordinal) || step.Code == OpCodes.Ret
                || step.Code == OpCodes.Newobj)
            {
                texts.Clear();
            }
        }
    }

    private static MethodInfo? Called(MethodInfo caller, Instruction step)
        => step.Code == OpCodes.Call || step.Code == OpCodes.Callvirt
            ? caller.Module.ResolveMethod(
                step.Token, caller.DeclaringType?.GetGenericArguments(), caller.GetGenericArguments()) as MethodInfo
            : null;

    private static bool TakesText(MethodInfo method)
        => method.GetParameters().Any(parameter => parameter.ParameterType == typeof(string));

    private static string? TableOf(MethodInfo called) => (called.DeclaringType?.FullName, called.Name) switch
    {
        ("Zanra.Sound" or "Zanra.SoundManager", nameof(SoundManager.Play) or nameof(SoundManager.PlaySFX))
            => SoundCheck.Effects,
        (_, nameof(SoundManager.ETC_Sound) or nameof(SoundManager.Gallery_Play) or nameof(SoundManager.Loading_Sound)
            or nameof(SoundManager.Training_Sound)) => SoundCheck.Extras,
        ("Zanra.MCU", nameof(MCU.PlaySound) or nameof(MCU.PlaySoundMore)) or (_, "CallOut" or "CallOutDunk")
            => SoundCheck.Calls,
        (_, nameof(SoundManager.CharacterStateSound)) => SoundCheck.Cries,
        _ => null,
    };
}
