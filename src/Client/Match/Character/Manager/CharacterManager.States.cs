/*
 * Passes changes of the game, the ball and the mentors on to every registered player.
 */
using Sideline;

namespace Zanra;

/// <content>What the match tells all players.</content>
public sealed partial class CharacterManager
{
    public void OnGameStateChanged(GameState state)
    {
        // Runs over the living list, so a handler that registers or removes a player would make
        // the loop throw.
        foreach (Character character in allCharacters)
        {
            // The message is sent by this method's name, so renaming the method renames the
            // message.
            character.Object.Send(nameof(OnGameStateChanged), state);
            if (state.behaviour == GameBehaviour.ID.GoalIn)
            {
                character.stat.CloseStreaks(scored: true);
            }
        }
    }

    public void OnBallStateChanged(BallState state)
    {
        foreach (Character character in allCharacters)
        {
            character.OnBallStateChanged(state);
        }
    }

    public void RefreshMentorBehavs(bool forceReset)
    {
        foreach (Character character in allCharacters)
        {
            character.helper.RefreshMentorBehavs(forceReset);
        }
    }
}
