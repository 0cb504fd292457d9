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
        UIStatisticInfo.Text($"{animationInventory.name}   ", percent);
        character.m_vOldPos = Transform.Position;
        BeginDunk();
        state.shootpercent = percent;
        AnnounceShot(ballOut: rim.Position, takeOff: rim.Position);
        animationInventory.Reset();
        dunkSuccessEffect = feelsGood && isWatched;
    }

    public override void Resolve(CharacterState record)
    {
        float percent = cheat switch
        {
            Cheat.Success => 100,
            Cheat.Fail => 0,
            _ => CalculateProbability(),
        };
        goalIn = cheat == Cheat.None ? RollGoal(percent) : cheat == Cheat.Success;
        record.shootpercent = percent;
        ShowChance(record.motionstate, percent);
        if (RequestDunk(record, goalIn, percent) is { } flight && goalIn && character == Character.user)
        {
            if (trainedAction is ID.DirectDunk or ID.DirectNearDunk)
            {
                ReportSkill(trainedAction);
            }

            ReportStyleShot(goalIn, flight);
        }
    }

    public override void OnBegun() => CallOutDunk();

    private void BeginDunk()
    {
        dunkSuccessEffect = false;
        passDunkFake = false;
        readyDunkLayup = false;
        readyDunkPass = false;
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
    }
}
