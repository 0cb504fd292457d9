using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Between two attacks everybody goes to his place, and the attackers take turns in starting with the ball.
/// </summary>
public sealed class AttackReady : GameBehaviour
{
    private const int MostPlaces = 3;
    private const float FadeSeconds = 0.45f;

    /// <summary>How many attacks each team was readied for.</summary>
    private int redTeamRotationCount;
    private int blueTeamRotationCount;

    public override ID gameBehavID => ID.AttackReady;

    public override IEnumerator OnEnterRoutine()
    {
        gameManager.IsBuzzerBeater = false;
        foreach (Character character in Character.GetAll())
        {
            Calm(character);
        }

        ball.ballEffectController?.Stop();

        // Nobody is to be seen leaping to his place.
        gameManager.ui.screenTransition.Begin(UIScreenTransition.Mode.FadeIn, FadeSeconds);
        ResetCamera();
        ResetCharacters();
        gameManager.ui.commons.scoreText.OrNull()?.Hide();
        notifies?.Show("AttackReady", 3f);
        ChooseMan();
        ShowBallClearMarker(true);
        SoundManager.Instance?.ETC_Sound("TurnoverNormal");
        gameManager.ui.commons.presentCondition?.ui?.SetPanelActive(true);
        SendUserCharacterType();
        yield break;
    }

    /// <summary>Orders both teams, lets the next attacker start and puts everybody in his place.</summary>
    public void ResetCharacters()
    {
        if (MatchSettings.Instance.listMatchSetting.Count == 0)
        {
            return;
        }

        List<Character> attackers = [.. Character.GetAllByAttackTeam()];
        List<Character> defenders = [.. Character.GetAllByDefenceTeam()];
        attackers.Sort(compare);
        defenders.Sort(compare);
        PositionRotate(attackers, defenders, attackers.Count);
        MatchSetting? places = GameModeHelper.decides ? MatchSettings.Instance.Current : null;
        for (int i = 0; i < Math.Min(MostPlaces, attackers.Count); i++)
        {
            Character attacker = attackers[i];
            attacker.positioner.IsOutsideThreePointLine = true;
            if (i == 0 && GameModeHelper.decides)
            {
                GiveBall(attacker, PlaceOf(places?.listPosition_Resume_Offence, 0));
            }
            else if (PlaceOf(places?.listPosition_Resume_Offence, i) is { } place)
            {
                attacker.Reset(place.AsVector3(), place.W);
            }

            Ready(attacker, i);
        }

        for (int i = 0; i < Math.Min(MostPlaces, defenders.Count); i++)
        {
            Character defender = defenders[i];
            defender.positioner.IsInsideThreePointLine = true;
            if (PlaceOf(places?.listPosition_Resume_Defence, i) is { } place)
            {
                defender.Reset(place.AsVector3(), place.W);
            }

            Ready(defender, i);
        }
    }

    /// <summary>Moves the last to the front as often as the attacking team has attacked before.</summary>
    public void PositionRotate(List<Character> attackers, List<Character> defenders, int count)
    {
        int rotation = state.attackTeam == 0 ? redTeamRotationCount++ : blueTeamRotationCount++;
        if (count == 0)
        {
            return;
        }

        for (int i = rotation % count; i > 0; i--)
        {
            MoveLastToFront(attackers, count);
            MoveLastToFront(defenders, Math.Min(count, defenders.Count));
        }
    }

    /// <summary>Where a player will be put when the other team attacks next, with his yaw.</summary>
    public Vector4? NextPlaceOf(Character character)
    {
        int attackTeam = Character.OpponentTeam(state.attackTeam);
        List<Character> team = Character.GetAllByTeam(character.team);
        int place = attackTeam == 0 ? redTeamRotationCount : blueTeamRotationCount;
        foreach (Character mate in team)
        {
            place += compare(mate, character) < 0 ? 1 : 0;
        }

        MatchSetting? places = MatchSettings.Instance.Current;
        return PlaceOf(
            character.team == attackTeam ? places?.listPosition_Resume_Offence : places?.listPosition_Resume_Defence,
            place % team.Count);
    }

    public int compare(Character x, Character y)
        => x.heightIndex != y.heightIndex ? x.heightIndex.CompareTo(y.heightIndex) : x.charID.CompareTo(y.charID);

    public void SendUserCharacterType()
    {
        if (!gameManager.m_bMyObserverMode && Character.user is { isAI: false } user)
        {
            Messenger.Send(
                Message.Channel.GAME_SERVER,
                new ChangeCharacterType { charID = user.charID, type = user.charType });
        }
    }

    protected override void OnEnabled() => gameManager.OnRoundReady();

    protected override void OnDisabled()
    {
        if (!IsOnScene)
        {
            return;
        }

        notifies?.Show("Play", 0.8f);
        ShowBallClearMarker(false);
        foreach (Character character in Character.GetAll())
        {
            character.positioner.IsOutsideThreePointLine = false;
            character.positioner.IsInsideThreePointLine = false;
            if (character.server && character.input.isMoving)
            {
                // His way ended at the line, and a held stick brings no news.
                character.currentBehaviour?.OnMoveInputChanged(character.input.move);
            }
        }

        EnableControls();
        if (gameManager.ui.commons.presentCondition?.ui is { } panel)
        {
            panel.SetPanelActive(false);
            panel.SetHighlightText();
        }
    }

    private static Vector4? PlaceOf(List<Vector4>? places, int index)
        => places is not null && index < places.Count ? places[index] : null;

    private static void MoveLastToFront(List<Character> team, int count)
    {
        if (count > 1)
        {
            Character last = team[count - 1];
            team.RemoveAt(count - 1);
            team.Insert(0, last);
        }
    }

    /// <summary>Ends whatever a player was doing.</summary>
    private void Calm(Character character)
    {
        CharacterManager.Current.ApplyDefaultTeamShader(character);
        character.effect.OrNull()?.Stop();
        character.input.SetControlEnable(true, false, false, false, true, true);
        character.isFreeze = false;
        if (!ball.IsOwner(character.charID))
        {
            character.skill.ProcessZanraTransition(CharacterBehaviour.ID.CharacterMove, false);
        }
        else if (!character.Known.HasDribbled)
        {
            character.skill.ProcessZanraTransition(CharacterBehaviour.ID.Keep, false);
        }

        character.m_bZMoveCollide = false;
    }

    private void GiveBall(Character attacker, Vector4? place)
    {
        HostController.Instance!.host!.ResetBallPosition(attacker.position);
        ball.SendOwnBallRequest(attacker.charID, GameTime.local, CharacterBehaviour.ID.Keep);
        attacker.GetZanraBehaviour<Keep>(CharacterBehaviour.ID.Keep)?.StartKeep(true);
        if (place is { } there && !attacker.manual)
        {
            attacker.input.cross = false;
            attacker.input.move = Vector3.Zero;
            attacker.positioner.ResetPosition(there.AsVector3(), there.W);
        }
    }

    private void Ready(Character character, int index)
    {
        CharacterManager.Current.ChangePositionIndex(character, index);
        character.input.SetControlEnable(true, false, false, false, true, true);
        character.state.turn = state.turn;
    }
}
