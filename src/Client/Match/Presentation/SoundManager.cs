/*
 * Gives the match its entry points for loading and playing sounds. The loading methods are
 * iterators, so they can be run as routines and waited for like real work.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The sounds of the match. It is silent yet: loading ends at once and nothing is played.</summary>
public partial class SoundManager : Singleton<SoundManager>
{
    public IEnumerator InitializeETC()
    {
        // Makes the method an iterator, so the caller gets an enumerator that ends on its first
        // step, not null.
        yield break;
    }

    public IEnumerator Initialize()
    {
        yield break;
    }

    public IEnumerator CharacterInitialize()
    {
        yield break;
    }

    public void UnloadETCSounds()
    {
    }

    public void Uninitialize() => StopRoutines();

    public void Loading_Sound(string clip)
    {
    }

    public void Gallery_Play(string clip)
    {
    }

    public void ETC_Sound(string clip)
    {
    }

    public void PlaySFX(string clip)
    {
    }

    public void Play(string clip, Character character)
    {
    }

    public void PlayBGM()
    {
    }

    public void CharacterStateSound(string state, Character character, bool bResult)
    {
    }
}
