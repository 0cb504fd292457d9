/*
 * Turns a row of the training table into a running drill. The previous helpers' AIs are dismissed
 * first; then the user is placed, each slot gets its team and its spot, and finally the row's
 * action codes become TrainingAI objects in aiList. Teams come before places because Place reads
 * m_AITeams, and places before hiring because Initialize takes the helper's current position as
 * his start. A row without helpers, or a skill without a drill, ends with isOn false and the
 * helpers inactive.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Setting a drill up by its row.</content>
public sealed partial class TrainingAIController
{
    private const string Alone = "None";
    private const string Home = "Home";
    private const string UsualDunk = "dunk_windmill";
    private const int NoZone = 999;
    private const float FIXED_Y_HEIGHT = 0.12f;

    /// <summary>Added to what a helper does if he calls for the ball as well.</summary>
    private const int CallsForBall = 9000;

    /// <summary>Where the ball lies in a drill that does without.</summary>
    private static readonly Vector3 s_outOfPlay = new(0, FIXED_Y_HEIGHT, 20.15f);

    /// <summary>Sends everybody away: the skill has no drill.</summary>
    public void ResetAI()
    {
        // Dismissing first lets each OnExit undo its changes before the helpers are switched off.
        Dismiss();
        SendAway();
        Stage.Current.SetActiveStageObjects(NoZone, true);
    }

    /// <summary>Sets a drill up.</summary>
    public void ResetAI(SkillTrainingTable.Row row, TrainingBehaviour trainingBehaviour)
    {
        // Releases a ball flight that a shooter of the previous drill may still hold fixed.
        GameManager.Current.animationContainer.EnableBallAnimFind();
        Dismiss();
        Stage.Current.SetActiveStageObjects(row.zoneIndex, true);
        // The user is moved only while a recorder exists and is in mode None; a first group that
        // is not two numbers puts him on POS_FREETHROW.
        if (recorder?.mode == Recorder.Mode.None && Groups(row.characterPosition) is [{ } place, ..])
        {
            Character.user!.Reset(PlaceOf(place) ?? Define.POS_FREETHROW, 0);
        }

        if (row.aiTeam == Alone)
        {
            SendAway();
            return;
        }

        isOn = true;
        foreach ((int slot, string team) in Groups(row.aiTeam).Index())
        {
            // Slots follow the order of the groups. Whatever is not Home plays in team 1, against
            // the user, who joins team 0 below.
            m_AITeams[slot] = team == Home ? 0 : 1;
        }

        CharacterManager.ChangeCharacterTeam(Character.user!, 0);
        string[] places = Groups(row.aiPosition);
        AI_Count = 0;
        for (int slot = 0; slot < helper.Length; slot++)
        {
            // The group "2,7" becomes (2, 0.12, 7); a slot with no group, or with one that is not
            // exactly two numbers, is switched off.
            Place(slot, slot < places.Length ? PlaceOf(places[slot]) : null);
        }

        foreach ((int slot, string code) in Groups(row.aiCharBehavID).Index())
        {
            Hire(slot, int.Parse(code), row, trainingBehaviour);
        }
    }

    private static string[] Groups(string text) => text.Split<string>('{', '}');

    /// <summary>A place on the court; none for a helper who is left out.</summary>
    private static Vector3? PlaceOf(string group)
        => group.Split<float>(',') is [float x, float z] ? new Vector3(x, FIXED_Y_HEIGHT, z) : null;

    /// <summary>Who does what a row's number says; none for a number that says nothing.</summary>
    private static TrainingAI? Create(int code, string dunk) => code switch
    {
        4 => new ShootTrainingAI(ID.Shoot),
        5 => new DefenseTrainingAI(ID.CharacterMove),
        6 => new PassTrainingAI(ID.Pass),
        7 => new DribbleTrainingAI(ID.Dribble),
        20 => new DefstanceTrainingAI(ID.Defstance),
        21 => new DriveinTrainingAI(ID.Drivein),
        23 => new OffenceScreenTrainingAI(ID.OffenceScreen),
        27 => new AutoDefstanceTrainingAI(ID.AutoDefstance),
        44 => new CoupleRunAI(ID.CoupleRun),
        45 => new CoupleLiftDunkTrainingAI(ID.CoupleLiftStand),
        101 => new DunkBlockTrainingAI(ID.Dunk, dunk.Length > 0 ? dunk : UsualDunk),
        102 => new AlleyoopDunkTrainingAI(ID.AlleyoopDunk),
        122 => new VimorDivingDunkAI(ID.VimorDivingDunk),
        144 => new PatrolAI(ID.CoupleRun),
        231 => new TenacityTrainingAI(ID.Tenacity),
        301 => new DriveinTrainingAI(ID.Crossover),
        308 => new DriveinTrainingAI(ID.DriveinFakeBack),
        338 => new ExDriveinAI(ID.ExDrivein),
        343 => new DriveInJumpShotBlockTrainingAI(ID.None),
        _ => null,
    };

    private void Hire(int slot, int code, SkillTrainingTable.Row row, TrainingBehaviour trainingBehaviour)
    {
        // Code 9006 sets the request and leaves 6, a passer; a plain 6 gives the same passer
        // without it. An unknown code adds nobody, so an index in aiList need not equal the slot.
        passRequested[slot] = code is >= CallsForBall and < CallsForBall + 1000;
        if (Create(code % 1000, row.aiCharacterAnimation) is { } ai)
        {
            ai.Initialize(this, trainingBehaviour, slot);
            aiList.Add(ai);
            if (ai is DefenseTrainingAI or AutoDefstanceTrainingAI)
            {
                Ball.Reset(s_outOfPlay);

                // Nobody defends while his own team attacks, and here no ball tells who does.
                Attack(Character.user!.team);
            }
        }
    }

    private void Place(int slot, Vector3? place)
    {
        Character player = helper[slot];
        CharacterManager.ActiveCharacter(place is not null, player);
        if (place is { } start)
        {
            CharacterManager.ChangeCharacterTeam(player, m_AITeams[slot]);
            player.DressFor(m_AITeams[slot]);
            player.Reset(start, 0);
            // Clears a Winner or Loser set by an earlier drill; Hire runs later, so one that the
            // new AI sets in Initialize stays.
            player.stat.statuesEffect.Set(CharacterStatuesEffect.DefaultMode.None, 0);
            Ai_Pos[slot] = start;
            AI_Count++;
        }
    }

    private void Dismiss()
    {
        // Has to run before the list is emptied: here disguises come off, the user's event handler
        // is removed and a patrolling helper's AI control is enabled again.
        aiList.ForEach(ai => ai.OnExit());
        aiList.Clear();
    }

    private void SendAway()
    {
        isOn = false;
        AI_Count = 0;
        foreach (Character player in helper)
        {
            CharacterManager.ActiveCharacter(false, player);
        }
    }
}
