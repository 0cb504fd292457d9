using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Watches demonstrations of the skill training, and does what he has seen with the same keys.</summary>
internal sealed class Apprentice(HeadlessMatch match)
{
    private const int Patience = 6;
    private const double LongestDemonstration = 30;

    private static readonly Dictionary<string, Key> s_keys = new()
    {
        ["Circle"] = HeadlessMatch.Shoot,
        ["Cross"] = HeadlessMatch.Pass,
        ["Triangle"] = HeadlessMatch.Defend,
        ["Rectangle"] = HeadlessMatch.Drive,
        ["Vimor"] = HeadlessMatch.Special,
    };

    private static TrainingManager Training => GameManager.Current.trainingManager!;

    private static Character User => Character.user!;

    /// <summary>When in the demonstration the shooter began.</summary>
    private float _begins;

    private static bool IsPullingUp => Training.aiController.helper[0].state.behaviour == ID.DriveinJumpShot;

    /// <summary>For how many frames of the last demonstration whoever had the ball was offered a defender's buttons.</summary>
    public int FramesMisled { get; private set; }

    /// <summary>Leaves it to him to find out how a skill goes.</summary>
    public void Begin(ID skill)
    {
        Choose(skill);
        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)skill);
    }

    /// <summary>Whether the ball is his, or with a helper who is to have it.</summary>
    public bool CanTry(ID skill)
    {
        int holder = Array.IndexOf(Training.aiController.helper, match.Ball.owner);
        return holder < 0 || (holder == 0
            && SkillTrainingTable.Find_charBehavID((int)skill)!.aiCharBehavID.Split('{', '}')[1] is "7" or "21" or "301" or "308");
    }

    /// <summary>Has a skill shown until it is his turn, and answers in how many passes it was seen.</summary>
    public int Watch(ID skill)
    {
        Choose(skill);
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)skill);
        int seen = FramesMisled = 0;
        _begins = 0;
        bool isSeen = false;
        float before = 0;
        match.PlayUntil(
            () =>
            {
                isSeen &= Training.recordTime >= before;
                before = Training.recordTime;
                if (_begins == 0 && IsPullingUp)
                {
                    _begins = before;
                }

                FramesMisled += Ball.Current.owner is { } holder && !holder.IsAttackTeam() ? 1 : 0;
                if (!isSeen && before > 0.1f && Does(skill))
                {
                    isSeen = true;
                    seen++;
                }

                return Training.trainingState == TrainingManager.State.SkillPlay;
            },
            LongestDemonstration);
        return seen;
    }

    /// <summary>Tries a skill until it counts, or he gives up.</summary>
    public bool Repeat(ID skill)
    {
        Recorder.TrainingRecord shown = Training.recorder.Load(skill)!;
        for (int left = Patience; left > 0; left--)
        {
            User.skill.cooldownTime?.Deactivate();
            User.skill.vimor?.Maximize();
            Training.UpdateTrainingState(TrainingManager.State.SkillPlay);
            match.Play(0);
            Training.animator!.Object.Active = false;
            if (Press(shown))
            {
                return true;
            }
        }

        return false;
    }

    private static void Choose(ID skill)
    {
        if (User.skill.vimor is { } gauge && gauge.IsVimor(skill))
        {
            gauge.Change(skill);
        }
    }

    private static bool Does(ID skill)
        => User.state.behaviour == skill || User.state.vimorStyle == (uint)skill || ShowsGift(skill)
            || (User.GetZanraBehaviour(skill) is CharacterBuffBehaviour buff && User.IsBuffActive(buff.buffID));

    /// <summary>Some skills are never done: they change how something else ends.</summary>
    private static bool ShowsGift(ID skill) => skill switch
    {
        ID.DirectDunk => User.state.behaviour == ID.Dunk,
        ID.ReinforcedPass => User.state.behaviour == ID.Pass,
        ID.HighclassDefstance => Training.aiController.helper[0].state.behaviour == ID.Falldown,
        ID.CoupleRun => User.IsBuffActive(CharacterBuff.ID.CoupleRun),
        ID.BlockAndPass => Ball.Current.state.behaviour == BallBehaviour.ID.PASS,
        _ => false,
    };

    private bool Press(Recorder.TrainingRecord shown)
    {
        Dictionary<string, int> done = shown.streams.Keys.ToDictionary(key => key, _ => 0);
        bool hasCounted = false;
        bool hasBegun = false;
        for (float time = 0; time < shown.duration + 2 && !hasCounted; time += 1 / 60f)
        {
            // A shooter who takes his time is waited for.
            hasBegun |= _begins == 0 || IsPullingUp;
            time = hasBegun ? time : Math.Min(time, _begins - 0.1f);
            foreach ((string key, Recorder.RecordDataList stream) in shown.streams)
            {
                if (done[key] < stream.Samples.Count && stream.Samples[done[key]].time <= time)
                {
                    Feel(key, stream.Samples[done[key]++]);
                }
            }

            match.Play(1 / 60.0);
            hasCounted = Training.animator!.Object.Active;
        }

        match.Engine.Input.ReleaseAll();
        match.Tilt(0, 0);
        match.Play(0.1);
        return hasCounted;
    }

    private void Feel(string stream, Recorder.RecordDataList.Data sample)
    {
        if (sample.data_type)
        {
            match.Tilt(new Vector3(sample.data_x, 0, sample.data_z));
        }
        else if (s_keys.TryGetValue(stream, out Key key) && sample.data_bool)
        {
            match.Engine.Input.Press(key);
        }
        else if (!sample.data_bool)
        {
            match.Engine.Input.Release(s_keys[stream]);
        }
    }
}
