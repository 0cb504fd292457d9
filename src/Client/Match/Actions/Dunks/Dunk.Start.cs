using Sideline;

namespace Zanra;

/// <content>The beginning of a dunk.</content>
public partial class Dunk
{
    public override void ProcessSingleBehaviour()
    {
        BeginDunk();
        Resolve(state);
        animationInventory.SetStateCategory();
        Announce();
        dunkSuccessEffect = goalIn && character == Character.user;
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        float percent = CalculateProbability();
        bool feelsGood = RandomEx.Percent(percent);
        UIStatisticInfo.Text($"{animationInventory.name}   ", $"{percent}");
        character.m_vOldPos = Transform.Position;
        BeginDunk();
        state.shootpercent = percent;
        AnnounceShot(ballOut: rim.Position, takeOff: rim.Position);
        animationInventory.Reset();

        Character? feels = gameManager.m_bMyObserverMode
            ? Character.GetByID(CharacterManager.Current.m_uObserverTargetID)
            : Character.user;
        dunkSuccessEffect = feelsGood && character == feels;
    }

    public override void Resolve(CharacterState record)
    {
        float percent = cheat switch
        {
            Cheat.Success => 100,
            Cheat.Fail => 0,
            _ => CalculateProbability(),
        };
        goalIn = cheat == Cheat.None ? RandomEx.Percent(percent) : cheat == Cheat.Success;
        record.shootpercent = percent;
        UIStatisticInfo.Text($"{record.motionstate}   ", $"{percent}, ToRim : {distanceBetweenCharacterAndRim}");
        if (RequestDunk(record, goalIn, percent) is { } flight && goalIn && character == Character.user)
        {
            if (trainedAction is ID.DirectDunk or ID.DirectNearDunk)
            {
                ReportSkill(trainedAction);
            }

            ReportStyleShot(goalIn, flight);
        }
    }

    private void BeginDunk()
    {
        dunkSuccessEffect = false;
        passDunkFake = false;
        readyDunkLayup = false;
        readyDunkPass = false;
        bool isTwoHanded = animationInventory.name.Contains("twohand", StringComparison.OrdinalIgnoreCase);
        CallOut(isTwoHanded ? MCU.Voice.Type.TwoHanded : MCU.Voice.Type.OneHanded);

        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
    }
}
