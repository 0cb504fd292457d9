using Sideline;

namespace Zanra;

/// <summary>
/// Records what is pressed, not how it looks, and presses it again: a demonstration goes through the same input as a
/// player's keys.
/// </summary>
public sealed partial class Recorder : Component
{
    private TrainingRecord file = new();
    private Mode _mode;
    private float _time;
    private bool loop;
    private Action? loopEndFunc;

    public enum Mode
    {
        None = 0,
        Record = 1,
        Stop = 2,
        Play = 3,
    }

    /// <summary>Seconds since the recording or the playback began.</summary>
    public float time => _time;

    /// <summary>What the recorder does. <see cref="Mode.None"/> throws the record away.</summary>
    public Mode mode
    {
        get => _mode;
        set
        {
            switch (value)
            {
                case Mode.None:
                    file = new TrainingRecord();
                    break;
                case Mode.Record or Mode.Play:
                    Rewind();
                    break;
                case Mode.Stop when file.duration == 0:
                    file.duration = _time;
                    break;
            }

            _mode = value;
        }
    }

    /// <summary>Has something done each time that a playback is through, instead of nothing.</summary>
    public void SetLoop(bool value, Action action) => (loop, loopEndFunc) = (value, action);

    /// <summary>Notes a change of a stream: a direction, or with <paramref name="type"/> off a button.</summary>
    public void Record(string key, object value, bool type)
    {
        if (_mode == Mode.Record)
        {
            file.StreamOf(key).Add(new RecordDataList.Data(_time, value, type));
        }
    }

    /// <summary>Has a stream of directions played to somebody, if the record has it.</summary>
    public void Subscribe_v(string key, RecordDataList.Del_v feedFunc)
        => file.streams.GetValueOrDefault(key)?.Subscribe_v(feedFunc);

    /// <summary>Has a stream of presses played to somebody, if the record has it.</summary>
    public void Subscribe_b(string key, RecordDataList.Del_b feedFunc)
        => file.streams.GetValueOrDefault(key)?.Subscribe_b(feedFunc);

    protected override void OnFrame()
    {
        if (_mode is not (Mode.Play or Mode.Record))
        {
            return;
        }

        _time += Time.Delta;
        if (_mode == Mode.Record)
        {
            return;
        }

        TrainingRecord played = file;
        for (int i = 0; i < played.streams.Count; i++)
        {
            played.streams.GetAt(i).Value.Play(_time);
        }

        if (loop && played.duration > 0 && _time > played.duration)
        {
            loopEndFunc?.Invoke();
        }
    }

    private void Rewind()
    {
        _time = 0;
        foreach (RecordDataList stream in file.streams.Values)
        {
            stream.SetIndex(0);
        }
    }
}
