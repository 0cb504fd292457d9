using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>The ball is thrown up between the teams.</summary>
public sealed class Jumpball : GameBehaviour
{
    private const int MostPlaces = 3;
    private const uint FadingTurns = 2;

    private List<Character>? characterList;

    public override ID gameBehavID => ID.Jumpball;

    /// <summary>The ball is about to be thrown up, or is in the air from it.</summary>
    public bool isJumpBall
        => state.behaviour == ID.Jumpball
            || (ball.state.behaviour == BallBehaviour.ID.SHOOT && ball.state.animation.Contains("jumpball"));

    /// <summary>Lines the teams up, the big ones first.</summary>
    public void PositionCharacters()
    {
        List<Character> team0 = InOrder(0);
        List<Character> team1 = InOrder(1);
        if (GameModeHelper.isTeamControl)
        {
            TakeOverFirst(Character.user?.team == 1 ? team1 : team0);
        }

        if (GameModeHelper.decides && MatchSettings.Instance.Current is { } places)
        {
            Place(team0, places.listPosition_JumpBall_Team1);
            Place(team1, places.listPosition_JumpBall_Team2);
        }
    }

    protected override void OnEnabled()
    {
        gameManager.OnRoundReady();
        ball.ballEffectController?.Stop();
        if (gameManager.tutorialManager.OrNull()?.current.OrNull()?.charBehavID != CharacterBehaviour.ID.Keep
            && state.turn < FadingTurns)
        {
            gameManager.ui.screenTransition.Begin(UIScreenTransition.Mode.FadeIn, 0.5f);
        }

        CameraManager.Current.SetDefaultCamera();
        notifies?.Show("Jumpball", true);
        gameManager.ui.SetLoadingUI(false);
        characterList = [.. Character.GetAll()];
        foreach (Character character in characterList)
        {
            if (gameManager.m_bMyObserverMode)
            {
                character.mark.OrNull()?.Object.Active = true;
            }

            character.ui?.nametag?.ResetNameTag();
            character.input.DisableForSeconds(UntilUnlocked, false, false, false, true, true, true);
        }

        PositionCharacters();
        if (Character.user is not { } user)
        {
            return;
        }

        // A match without an opening film has had nothing else to set the floor marks.
        CharacterManager.Current.UpdateTeamUI();
        foreach (Character opponent in Character.GetAllByTeam(user.opponentTeam))
        {
            if (opponent.heightIndex == user.heightIndex)
            {
                user.state.markTarget = opponent.charID;
                break;
            }
        }

        ChooseMan();
    }

    protected override void OnDisabled()
    {
        if (!IsOnScene)
        {
            return;
        }

        foreach (Character character in characterList ?? [])
        {
            character.input.DisableForSeconds(0f, true, true, true, true, true, true);
        }

        announcer.PlaySound(nameof(ID.Jumpball), MCU.Voice.Type.Null);
        gameManager.npcController.MoveToDestination("jumpball");
    }

    private static List<Character> InOrder(int team)
        => [.. Character.GetAllByTeam(team)
            .OrderBy(character => character.gamePosition)
            .ThenByDescending(character => character.charSet?.height)];

    /// <summary>The user plays the first of his team, unless he does so already.</summary>
    private static void TakeOverFirst(List<Character> team)
    {
        if (team is [Character first, ..])
        {
            CharacterManager.Current.ChangeUserControlPlayerManual(first.charID);
        }

        UIJoystick.Instance?.OnUserChanged(Character.userCharID, Character.userCharID);
    }

    private static void Place(List<Character> team, List<Vector4> places)
    {
        for (int i = 0; i < Math.Min(MostPlaces, team.Count); i++)
        {
            CharacterManager.Current.ChangePositionIndex(team[i], i);
            if (i < places.Count)
            {
                team[i].Reset(places[i].AsVector3(), places[i].W);
            }
        }
    }
}
