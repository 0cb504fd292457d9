using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// What the routine of an action can wait for. A wait that is already fulfilled ends in the frame in which it begins.
/// </content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Until the character's animation has played its length.</summary>
    public Routine WaitForAnimEnd() => Run(_WaitForAnimEnd());

    /// <summary>Until the match clock shows this time.</summary>
    public Routine WaitForGameTime(float time) => Run(_WaitForGameTime(time));

    /// <summary>Until the character is steered.</summary>
    public Routine WaitForMoveInput() => Run(_WaitForMoveInput());

    /// <summary>Until the next message of a type has arrived for the character; the observer gets it.</summary>
    public Routine WaitForReceive<T>(Action<T> observer)
        where T : Message
        => Run(_WaitForReceive(observer));

    private IEnumerator _WaitForAnimEnd()
    {
        while (!animator.animEnd)
        {
            yield return null;
        }
    }

    private IEnumerator _WaitForGameTime(float time)
    {
        while (GameTime.local < time)
        {
            yield return null;
        }
    }

    private IEnumerator _WaitForMoveInput()
    {
        while (moveInput == Vector3.Zero)
        {
            yield return null;
        }
    }

    private IEnumerator _WaitForReceive<T>(Action<T> observer)
        where T : Message
    {
        yield return Messenger.Receive(Message.Channel.CHARACTER_SERVER(charID), observer);
    }
}
