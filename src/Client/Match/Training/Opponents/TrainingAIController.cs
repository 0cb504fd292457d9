using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Lends a drill up to two players. Its row says for whom they play, where they stand, and what each of them does.
/// </summary>
public sealed partial class TrainingAIController : Component
{
    private const string Triggers = "AI";

    /// <summary>The drill's players. They are made once, and only come and go.</summary>
    public readonly Character[] helper = new Character[2];

    /// <summary>For whom each of them plays, 0 being the user's team.</summary>
    public readonly int[] m_AITeams = new int[2];

    /// <summary>Where each of them begins.</summary>
    public readonly Vector3[] Ai_Pos = new Vector3[2];

    /// <summary>Who of them calls for the ball while the user has it.</summary>
    public readonly bool[] passRequested = new bool[2];

    private readonly List<TrainingAI> aiList = [];
    private Recorder? recorder;
    private bool isOn;
    private int AI_Count;

    /// <summary>The builds of those who help, whose clips must be at hand.</summary>
    public IEnumerable<string> BodyShapes => helper.Select(each => each.table?.bodyShape ?? "");

    /// <summary>A demonstration plays, which says when the helpers act.</summary>
    public bool isPlayingRecord => recorder?.mode == Recorder.Mode.Play;

    public bool Initialize()
    {
        helper[0] = Borrow(11);
        helper[1] = Borrow(4);
        return true;
    }

    public void AssignRecorder(Recorder recorder) => this.recorder = recorder;

    /// <summary>Has the helpers act when the demonstration says so.</summary>
    public void SubscribeFeeds() => recorder?.Subscribe_b(Triggers, AT_Behaviour);

    public void AT_Behaviour(bool value) => aiList.ForEach(ai => ai.AT_Behaviour());

    /// <summary>Notes in the record that a helper acts now.</summary>
    public void AI_recorder() => recorder?.Record(Triggers, true, false);

    public void ResetAiPosition()
    {
        for (int slot = 0; slot < AI_Count; slot++)
        {
            helper[slot].Reset(Ai_Pos[slot], 0);
            helper[slot].RemoveAllBuffs();
        }
    }

    /// <summary>The helper who belongs to a team, whichever he plays for at the moment, or none.</summary>
    public Character? FindAICharacterByDefaultTeam(int team)
        => Array.IndexOf(m_AITeams, team) is >= 0 and int slot ? helper[slot] : null;

    public void AIUpdate() => aiList.ForEach(ai => ai.Update());

    protected override void OnFrame()
    {
        if (!isOn || HostController.Instance?.host is null)
        {
            return;
        }

        foreach (TrainingAI ai in aiList)
        {
            ChooseTeam(ai);
            ai.GiveBack();
        }

        if (Ball.Current.owner is { } holder)
        {
            Attack(holder.team);
        }

        AIUpdate();
    }

    /// <summary>Has a team attack. Told to everybody the usual way, it would set the match's clock back.</summary>
    private static void Attack(int team)
    {
        GameManager.Current.state.attackTeam = team;
        HostController.Instance?.host?.state.attackTeam = team;
    }

    private static Character Borrow(uint model)
    {
        Character helper = CharacterManager.CreateAI(model, $"playername_{model}")!;
        CharacterManager.ActiveCharacter(false, helper);
        return helper;
    }

    private void ChooseTeam(TrainingAI ai)
    {
        int team = ai.sidesWithUser ? Character.user!.team : m_AITeams[ai.aiIndex];
        if (helper[ai.aiIndex].team != team)
        {
            CharacterManager.ChangeCharacterTeam(helper[ai.aiIndex], team);
        }
    }
}
