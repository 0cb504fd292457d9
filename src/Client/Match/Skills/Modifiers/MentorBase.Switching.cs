using Sideline;

namespace Zanra;

/// <content>When the source is at work.</content>
public sealed partial class MentorBase
{
    /// <summary>The last seconds of a match, beyond which no condition looks.</summary>
    private const int LastSeconds = 180;

    /// <summary>What was decided last.</summary>
    public bool bLastConditionEnabled;

    /// <summary>Whether the source changes anything now. Some of its help ends before its conditions do.</summary>
    public bool IsActive()
    {
        foreach (List<MentorBehaviour> list in behavs.Values)
        {
            foreach (MentorBehaviour behaviour in list)
            {
                if (behaviour.Enabled)
                {
                    return true;
                }
            }
        }

        return false;
    }

    /// <summary>Switches a mentor by the conditions of its row.</summary>
    public void RefreshBehavs(bool forceReset)
    {
        if (table is null)
        {
            return;
        }

        bool isEnabled = CanBehaviour(table.condition_1, table.c_value_1)
            && CanBehaviour(table.condition_2, table.c_value_2)
            && CanBehaviour(table.condition_3, table.c_value_3);
        if (forceReset || isEnabled != bLastConditionEnabled)
        {
            Reset(isEnabled, forceReset, true);
        }

        bLastConditionEnabled = isEnabled;
    }

    public void SetForceEnabled(bool bEnable, bool enableUI)
    {
        Reset(bEnable, true, enableUI);
        bLastConditionEnabled = bEnable;
    }

    /// <summary>Switches every modifier; without force those that end by themselves are left to do so.</summary>
    public void Reset(bool bEnable, bool forceReset, bool enableUI)
    {
        ObserverModeReset(bEnable, forceReset);
        foreach (List<MentorBehaviour> list in behavs.Values)
        {
            foreach (MentorBehaviour behaviour in list)
            {
                if (bEnable || forceReset || behaviour.duration <= 0)
                {
                    behaviour.SetEnable(bEnable);
                }
            }
        }

        if (enableUI)
        {
            ShowMentor();
        }
    }

    /// <summary>Switches whatever changes the same as one group does.</summary>
    /// <returns>Whether there was anything to switch.</returns>
    public bool SetActiveEffectGroup(int additiveEffectID, bool value, bool add)
    {
        bool any = false;
        foreach (EffectSlots.Slot slot in EffectSlots.Of(additiveEffectID))
        {
            foreach (MentorBehaviour behaviour in GetMentorBehaviourList(slot.ID) ?? [])
            {
                behaviour.SetEnable(value);
                any = true;
            }
        }

        return any;
    }

    /// <summary>Whether one condition of a mentor holds; one that nobody knows never does.</summary>
    public bool CanBehaviour(int condition, int value)
    {
        GameManager match = GameManager.Current;
        List<int> scores = match.state.scores;
        int lead = scores.Count == 0 ? 0 : scores[character!.team] - scores[character.opponentTeam];
        return condition switch
        {
            0 => true,
            1 => GameTime.matchRemain >= Math.Min(value, LastSeconds),
            2 => GameTime.matchRemain <= Math.Min(value, LastSeconds),
            3 => !match.isExtraGame,
            4 => match.isExtraGame,
            5 => lead >= Math.Max(0, value),
            6 => -lead >= Math.Max(0, value),
            7 => lead == 0,
            8 => lead >= 0,
            9 => lead <= 0,
            10 => IsEveryPositionFilledOnce(),
            _ => false,
        };
    }

    private bool IsEveryPositionFilledOnce()
    {
        List<Character> team = Character.GetAllByTeam(character!.team);
        return team.Count > 0 && team.DistinctBy(each => each.gamePosition).Count() == team.Count;
    }

    private void ShowMentor()
    {
        if (table is null || character.OrNull() is not { } owner || GameManager.Instance?.ui.OrNull() is not { } hud)
        {
            return;
        }

        bool isActive = IsActive();
        if (owner == Character.user && !table.isDefault)
        {
            hud.plays.mentorActivation.OrNull()?.SetActive(id, isActive);
        }

        if (owner.ui?.nametag?.mentor.OrNull() is { } marker)
        {
            // The star stands for all of his mentors.
            marker.Active = owner.helper.mentorList.Exists(static mentor => mentor.IsActive());
        }

        hud.commons.bulletinBoard?.popUpScore.OrNull()?.SetActivateMentor(id, owner, isActive);
    }

    /// <summary>A step of its own, for a script to replace. Only such a script reads the second flag.</summary>
    private void ObserverModeReset(bool bEnable, bool forceReset)
    {
        if (character.OrNull() is { } owner && GameManager.Instance is { m_bMyObserverMode: true } match)
        {
            match.ui.OrNull()?.observer?.popupScore.OrNull()?.SetActivateMentor(id, owner, bEnable);
        }
    }
}
