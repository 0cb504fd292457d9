using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Playing what was recorded, three times, with everybody back at his place in between.</content>
public sealed partial class TrainingManager
{
    private const float Passes = 4;
    private const float LastPass = 3;

    private UserControl userControl = null!;
    private Vector3 _ballStartPosition = Define.POS_FREETHROW;
    private Vector3 _characterStartPosition;
    private float _characterStartYaw;
    private float count;
    private float resultCount = Passes;
    private ID RecorderID;

    /// <summary>Where the ball lies when a demonstration begins.</summary>
    public Vector3 ballStartPosition
    {
        get => _ballStartPosition;
        set => _ballStartPosition = value;
    }

    /// <summary>Where the user stands when a demonstration begins.</summary>
    public Vector3 characterStartPosition
    {
        get => _characterStartPosition;
        set => _characterStartPosition = value;
    }

    public float characterStartYaw
    {
        get => _characterStartYaw;
        set => _characterStartYaw = value;
    }

    public float recordTime => recorder.time;

    public Recorder.Mode recordMode => recorder.mode;

    /// <summary>Puts ball, user and helpers where a drill begins.</summary>
    public static void ResetTraining(
        Vector3 ballStartPosition, Vector3 characterStartPosition, float characterStartYaw)
    {
        Ball.Reset(ballStartPosition);

        // It takes a frame, in which somebody could pick the ball up where it was, or step to where it would have fallen.
        Ball.Current.Transform.Position = ballStartPosition;
        Ball.Current.looseball = false;
        User.ui?.nametag?.isInitialized = false;
        CharacterManager.Current.UpdateTeamUI();

        // Whoever reaches for it now does so in vain, and would be left what he reaches for.
        User.skill.ProcessZanraTransition(ID.CharacterMove, isConfirmed: true);
        User.Reset(characterStartPosition, characterStartYaw);
        Running?.aiController.ResetAiPosition();
        CameraManager.Current.ResetCameraPosition();
    }

    /// <summary>The action that the last demonstration showed.</summary>
    public ID GetRecorderID() => RecorderID;

    public Recorder.Mode GetRecorderMode() => recorder.OrNull()?.mode ?? Recorder.Mode.None;

    public bool LoadRecord(ID id)
    {
        if (recorder.Load(id) is not { } record)
        {
            return false;
        }

        RecorderID = id;
        _characterStartPosition = record.characterStartPosition;
        _characterStartYaw = record.characterStartYaw;
        _ballStartPosition = record.ballPosition;
        return true;
    }

    /// <summary>Shows the demonstration from its beginning. After the third time it is the user's turn.</summary>
    public void PlayRecord()
    {
        m_textCount?.Object.Active = true;
        ResetTraining(_ballStartPosition, _characterStartPosition, _characterStartYaw);
        EnableUser(false);
        userControl.SubscribeFeeds();
        aiController.SubscribeFeeds();
        aiController.ResetAiPosition();
        recorder.mode = Recorder.Mode.Play;
        User.ChangeCharacterBehavior(ID.None);
        count++;
        m_textCount?.Text = $"{resultCount - count}";
        if (count > LastPass)
        {
            UpdateTrainingState(State.SkillPlay);
        }
    }

    /// <summary>Ends a demonstration, and lets the user begin where his drill does.</summary>
    public void ClearRecord()
    {
        ResetTraining(BallOf(currentTraining?.table), s_usualPlace, 0);
        EnableUser(true);
        recorder.mode = Recorder.Mode.None;
        User.ChangeCharacterBehavior(ID.None);
    }

    public void ClearRecord(
        Vector3 ballStartPosition, Vector3 characterStartPosition, float characterStartYaw, bool controlEnable)
    {
        ResetTraining(ballStartPosition, characterStartPosition, characterStartYaw);
        EnableUser(controlEnable);
        recorder.mode = Recorder.Mode.None;
    }

    /// <summary>Begins to record a demonstration. Only developers do.</summary>
    public void StartRecord()
    {
        ResetTraining(_ballStartPosition, _characterStartPosition, _characterStartYaw);
        EnableUser(true);
        recorder.mode = Recorder.Mode.Record;
        User.ChangeCharacterBehavior(ID.None);
    }

    public void StopRecord() => recorder.mode = Recorder.Mode.Stop;

    public void SaveRecord(string path)
        => recorder.Save(path, _characterStartPosition, _characterStartYaw, _ballStartPosition);

    /// <summary>The last place that a drill names for the ball, or the free-throw spot.</summary>
    private static Vector3 BallOf(SkillTrainingTable.Row? drill)
    {
        Vector3 place = Define.POS_FREETHROW;
        foreach (string group in (drill?.ballPosition ?? "").Split<string>('{', '}'))
        {
            if (group.Split<float>(',') is [float x, float z, ..])
            {
                place = new Vector3(x, Define.POS_FREETHROW.Y, z);
            }
        }

        return place;
    }
}
