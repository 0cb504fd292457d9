/*
 * Turns the lines of a move file into a Move, one after the other. The first word of a line picks
 * an event, the beat or an entry of s_statements, which changes the reader's _move at once. "use"
 * and "mirror" read another move through the folder, which comes back here with a new reader, and
 * put the result in place of _move. _inherited remembers which parts came from there, so that the
 * first line about a part clears it and later lines add to it. Sorting, naming and the check of
 * the length wait until all lines are read.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Reads a .move file. A move may start from another one ("use run", "mirror layup_right"); what it then says
/// about a channel, a foot or the ball replaces everything it took over about it.
/// </summary>
internal sealed class MoveReader
{
    private const string Ball = "ball";

    /// <summary>Who hears the events of a clip, by the word that writes them.</summary>
    private static readonly Dictionary<string, string> s_messages = new()
    {
        ["event"] = "OnAnimEvent",
        ["camera"] = "OnCameraEvent",
        ["effect"] = "OnAnimEffect",
        ["sound"] = "OnAnimSound",
        ["ballsound"] = "OnBallAnimSound",
    };

    /// <summary>The mark that keeps the clips of a dribble in step.</summary>
    private const string Beat = "beat";

    /// <summary>
    /// Channels are written in lower case: LHand is "lhand".
    /// </summary>
    private static readonly Dictionary<string, Channel> s_channels =
        Enum.GetValues<Channel>().ToDictionary(channel => channel.ToString().ToLowerInvariant());

    /// <summary>
    /// The same numbers index Move.Plants and stand for the feet in _inherited.
    /// </summary>
    private static readonly Dictionary<string, int> s_feet = new() { ["L"] = 0, ["R"] = 1 };

    /// <summary>
    /// Two letters mean a change of hands: "LR" starts in the left and goes on in the right.
    /// Shooting is written for the right hand only; its left form comes from MoveMirror.
    /// </summary>
    private static readonly Dictionary<string, (BallGrip Grip, BallGrip Next)> s_grips = new()
    {
        ["L"] = (BallGrip.Left, BallGrip.Left),
        ["R"] = (BallGrip.Right, BallGrip.Right),
        ["LR"] = (BallGrip.Left, BallGrip.Right),
        ["RL"] = (BallGrip.Right, BallGrip.Left),
        ["B"] = (BallGrip.BothSides, BallGrip.BothSides),
        ["S"] = (BallGrip.ShootingRight, BallGrip.ShootingRight),
    };

    /// <summary>
    /// Each entry works on the move as the lines above have left it. "hang" and "fit" replace a
    /// single value, so they have nothing inherited to clear first.
    /// </summary>
    private static readonly Dictionary<string, Action<MoveReader, TextLine>> s_statements = new()
    {
        ["use"] = (reader, line) => reader.TakeOver(reader._folder.Read(line, 1)),
        ["mirror"] = (reader, line) => reader.TakeOver(MoveMirror.Mirror(reader._folder.Read(line, 1))),
        ["pace"] = (reader, line) => reader._move.Hurry(line.Number(1)),
        ["length"] = (reader, line) => reader.ReadLength(line),
        ["twirl"] = (reader, _) => reader._move.Twirls = true,
        ["plant"] = (reader, line) => reader.ReadPlant(line),
        ["jump"] = (reader, line) => reader.ReadJump(line, reader._move.Jumps),
        ["hop"] = (reader, line) => reader.ReadJump(line, reader._move.Hops),
        ["hang"] = (reader, line) => reader._move.Hang = new Jump(line.Number(1), line.Number(2)),
        ["carry"] = (reader, line) => reader.ReadHold(line, bounces: false),
        ["bounce"] = (reader, line) => reader.ReadHold(line, bounces: true),
        ["fit"] = (reader, line) => reader._move.Fit = new HeightFit(line.Word(1), line.Number(2)),
        ["at"] = (reader, line) => reader.ReadKeys(line),
    };

    private readonly MoveFolder _folder;
    /// <summary>
    /// Parts taken over and not yet written anew: feet as int, channels as Channel, the rest as
    /// string. They can share one set because a boxed 0 never equals a boxed Channel, whatever that
    /// channel's number.
    /// </summary>
    private readonly HashSet<object> _inherited = [];
    private Move _move = new();

    private MoveReader(MoveFolder folder) => _folder = folder;

    public static Move Read(SourceFile file, MoveFolder folder)
    {
        MoveReader reader = new(folder);
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            reader.Apply(line);
        }

        // Lines may name plants in any order; from here on they lie by their start.
        foreach (List<Plant> plants in reader._move.Plants)
        {
            plants.Sort((a, b) => a.Start.CompareTo(b.Start));
        }

        // Must come after the lines, since a move taken over brings its own name along.
        reader._move.Name = MoveFolder.NameOf(file);
        reader._move.Events.Sort((a, b) => a.Time.CompareTo(b.Time));
        // The length may be inherited. Zero, a negative one and none at all are refused.
        return reader._move.Length > 0
            ? reader._move
            : throw new MistakeException(new Mistake(file.Path, 1, 1, "A move needs a length."));
    }

    /// <summary>Whether a statement begins with what another move has.</summary>
    public static bool TakesOver(string statement) => statement is "use" or "mirror";

    /// <summary>
    /// How many numbers a channel has in the file. A hand has three here and grows to nine values
    /// when AddPalm adds two directions.
    /// </summary>
    private static int ValueCount(Channel channel) => channel switch
    {
        Channel.Grip => 1,
        Channel.Tilt => 2,
        Channel.Hips or Channel.LFoot or Channel.RFoot => 4,
        _ => 3,
    };

    private void Apply(TextLine line)
    {
        if (s_messages.TryGetValue(line.Key, out string? message))
        {
            // Cleared by message: the first "sound" line drops the inherited sounds and leaves
            // camera events and effects alone. It has to run before the new event is added, or
            // that one would go too.
            ForgetInherited(message, () => _move.Events.RemoveAll(each => each.Message == message));
            _move.Events.Add(new ClipEvent(line.Number(1), message, line.Word(2)));
        }
        else if (line.Key == Beat)
        {
            ForgetInherited(Beat, () => _move.Events.RemoveAll(each => each.Argument == Beat));
            _move.Events.Add(new ClipEvent(line.Number(1), "", Beat));
        }
        else if (s_statements.TryGetValue(line.Key, out Action<MoveReader, TextLine>? read))
        {
            read(this, line);
        }
        else
        {
            throw line.Unknown(0, s_statements.Keys.Concat(s_messages.Keys).Append(Beat));
        }
    }

    /// <summary>
    /// Replaces both values, so a "length" line without "loop" stops an inherited loop.
    /// </summary>
    private void ReadLength(TextLine line)
    {
        _move.Length = line.Number(1);
        _move.Loops = line.Has("loop");
    }

    private void ReadPlant(TextLine line)
    {
        int foot = line.Choose(1, s_feet);
        // Only this foot is cleared; the other keeps its inherited plants.
        ForgetInherited(foot, _move.Plants[foot].Clear);
        _move.Plants[foot].Add(new Plant(
            line.Number(2),
            line.Number(3),
            line.Number(4),
            line.Number(5),
            line.Number(6, missing: 0),
            line.Number(7, missing: 0)));
    }

    private void ReadJump(TextLine line, List<Jump> jumps)
    {
        // The key is the word of the line itself, so "jump" and "hop" must stay spelled as in
        // TakeOver.
        ForgetInherited(line.Key, jumps.Clear);
        jumps.Add(new Jump(line.Number(1), line.Number(2)));
    }

    private void ReadHold(TextLine line, bool bounces)
    {
        // "carry" and "bounce" share one key: the first of either clears all inherited holds, of
        // both kinds.
        ForgetInherited(Ball, _move.BallHolds.Clear);
        (BallGrip grip, BallGrip next) = line.Choose(1, s_grips);
        _move.BallHolds.Add(new BallHold(bounces, grip, next, line.Number(2), line.Number(3)));
    }

    private void TakeOver(Move source)
    {
        // Whatever the lines above have set is lost, so a file should take over first. The source
        // was read just for this reader, which may therefore change it.
        _move = source;
        _inherited.UnionWith([0, 1, "jump", "hop", Ball, Beat]);
        _inherited.UnionWith(s_messages.Values);
        _inherited.UnionWith(source.Tracks.Keys.Cast<object>());
    }

    /// <summary>
    /// Clears a part once, as Remove succeeds only the first time. With three inherited left
    /// plants, the first "plant L" clears them and adds its own, the second only adds, and two
    /// remain.
    /// </summary>
    private void ForgetInherited(object what, Action clear)
    {
        if (_inherited.Remove(what))
        {
            clear();
        }
    }

    /// <summary>"at TIME channel values channel values ..."</summary>
    private void ReadKeys(TextLine line)
    {
        float time = line.Number(1);
        int word = 2;
        while (word < line.Count)
        {
            Channel channel = line.Choose(word++, s_channels);
            float[] values = new float[ValueCount(channel)];
            int given = 0;
            // Stops at the first word that is no number, and values left out stay 0: "at 0 hips 0
            // 0.9" gives 0, 0.9, 0, 0.
            while (given < values.Length && line.TryNumber(word, out float value))
            {
                values[given++] = value;
                word++;
            }

            if (channel is Channel.LHand or Channel.RHand)
            {
                values = AddPalm(line, word++, channel, values);
            }

            // Comes before the lookup, so that an inherited track is gone and a new one starts,
            // while a track begun by an earlier line of this file is continued.
            ForgetInherited(channel, () => _move.Tracks.Remove(channel));
            if (!_move.Tracks.TryGetValue(channel, out KeyTrack? track))
            {
                _move.Tracks[channel] = track = new KeyTrack();
            }

            track.Add(time, values);
        }
    }

    private static float[] AddPalm(TextLine line, int word, Channel channel, float[] position)
    {
        // If the line ends before the palm word, the error points at the last word there is.
        if (word >= line.Count
            || !PalmWords.TryFind(line.Word(word), channel == Channel.LHand, out Vector3 palm, out Vector3 fingers))
        {
            throw line.Error(
                $"A hand's place needs a word for the palm: {PalmWords.All}.", Math.Min(word, line.Count - 1));
        }

        // MoveMirror relies on this order when it flips 0, 3 and 6. The directions are already
        // those of the left hand where one is meant; the place is kept as written.
        return [.. position, palm.X, palm.Y, palm.Z, fingers.X, fingers.Y, fingers.Z];
    }
}
