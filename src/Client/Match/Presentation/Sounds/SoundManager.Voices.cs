using System.Collections;
using Sideline;

namespace Zanra;

/// <content>
/// The players' voices. One line at a time waits for its moment, whoever says it, and no voice repeats itself; players of
/// the same voice count as one.
/// </content>
public partial class SoundManager
{
    /// <summary>Holds a folder for each voice of the character table.</summary>
    public const string VoiceFolder = "Assets/ZanraGame/Res/CharacterSound/";

    private const double Tenth = 0.1;

    /// <summary>The lines of each voice, by their moments.</summary>
    private readonly Dictionary<string, Dictionary<string, List<C_Sound>>> characterSoundBundle = [];

    /// <summary>The moment that each voice has spoken of last.</summary>
    private readonly Dictionary<string, CharacterSound_State> prev_state = [];

    private bool bCharacterSounds;
    private Routine? _line;

    /// <summary>Whose line the user hears.</summary>
    public enum Type
    {
        ALL = 0,
        MY = 1,
        TEAM = 2,
    }

    /// <summary>Loads the voices of the players of this match.</summary>
    public IEnumerator CharacterInitialize()
    {
        SettingCharacterSounds();
        yield return null;
    }

    public void SettingCharacterSounds()
    {
        if (bCharacterSounds)
        {
            return;
        }

        characterSoundBundle.Clear();
        prev_state.Clear();
        foreach (Character character in Character.GetAll())
        {
            bCharacterSounds = true;
            if (character.table?.ingamevoice is { } voice && prev_state.TryAdd(voice, new CharacterSound_State()))
            {
                characterSoundBundle[voice] = LinesOf(voice);
            }
        }
    }

    /// <summary>Loads the voices anew, after a player has been exchanged.</summary>
    public void ResetSettingCharacterSounds()
    {
        bCharacterSounds = false;
        SettingCharacterSounds();
    }

    public void UnloadCharacterSounds()
    {
        characterSoundBundle.Clear();
        bCharacterSounds = false;
    }

    /// <summary>Has a player say one of his lines for a moment.</summary>
    /// <param name="state">The moment.</param>
    /// <param name="character">Who speaks.</param>
    /// <param name="bResult">It is heard on the shared source, as his own is switched off for the ending.</param>
    /// <returns>Whether a line was begun.</returns>
    public bool CharacterStateSound(string? state, Character? character, bool bResult)
    {
        SettingCharacterSounds();
        if (state is null || character == null || character.table?.ingamevoice is not { } voice
            || !prev_state.TryGetValue(voice, out CharacterSound_State? held) || held._state == state
            || !characterSoundBundle[voice].TryGetValue(state, out List<C_Sound>? lines))
        {
            return false;
        }

        C_Sound line = RandomEx.Select(lines, Chance.Show);
        if (!IsHeard(line._type, character))
        {
            return false;
        }

        _line?.Stop();
        _line = Run(
            bResult ? Play(se, line._audioClip, line._time) : PlayVoice(character, line._audioClip, line._time));
        held._hold?.Stop();
        held._hold = Run(held.SetState(state, line._term));
        return true;
    }

    /// <summary>Has a player say a line after some tenths of a second.</summary>
    public IEnumerator PlayVoice(Character character, SoundClip clip, int time)
        => Say(time, () => character.OrNull()?.sound.PlayVoice(clip));

    private static bool IsHeard(Type type, Character character) => type switch
    {
        Type.ALL => true,
        Type.MY => Character.IsUserCharacter(character),
        Type.TEAM => character.team == Viewer.Team,
        _ => false,
    };

    private static Dictionary<string, List<C_Sound>> LinesOf(string voice)
    {
        Dictionary<string, List<C_Sound>> lines = [];
        foreach (SoundClip clip in ClipsIn(VoiceFolder + voice))
        {
            foreach (CharacterVoiceTable.Row row in CharacterVoiceTable.FindAll_FileName(clip.Name))
            {
                Enum.TryParse(row.Type, ignoreCase: true, out Type type);
                lines.TryAdd(row.AnimationName, []);
                lines[row.AnimationName].Add(new C_Sound(clip, row.Time, row.Term, type));
            }
        }

        return lines;
    }

    private IEnumerator Say(int time, Action speak)
    {
        if (isSFXMuted)
        {
            yield break;
        }

        if (time > 0)
        {
            yield return Wait.Seconds(time * Tenth);
        }

        speak();
    }

    /// <summary>One line of a voice.</summary>
    /// <param name="_audioClip">What is said.</param>
    /// <param name="_time">Tenths of a second until it is said.</param>
    /// <param name="_term">Tenths of a second in which the voice says no more of that moment.</param>
    /// <param name="_type">Who hears it.</param>
    private sealed record C_Sound(SoundClip _audioClip, int _time, int _term, Type _type);

    /// <summary>The moment of which a voice says no more for now.</summary>
    private sealed class CharacterSound_State
    {
        public string _state { get; private set; } = "";

        /// <summary>Forgets the moment once it may be spoken of again.</summary>
        public Routine? _hold { get; set; }

        public IEnumerator SetState(string state, int term)
        {
            _state = state;
            if (term > 0)
            {
                yield return Wait.Seconds(term * Tenth);
            }

            if (_state == state)
            {
                _state = "";
            }
        }
    }
}
