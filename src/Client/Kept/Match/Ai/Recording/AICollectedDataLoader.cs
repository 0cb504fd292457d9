/*
 * Unpacks a gzip stream and reads it from front to back in one pass: Load takes the header and
 * both teams, then ReadFrame takes one frame after another. The order of the reads is the layout
 * of the file, so moving, adding or dropping one shifts everything after it. Counts met on the way
 * (team size, frames, scores) tell Many how many items follow.
 */
using System.IO.Compression;
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zanra;

/// <summary>Turns a recording of <see cref="AIDataCollector"/> into JSON, to look into it.</summary>
public static class AICollectedDataLoader
{
    /// <summary>
    /// The position in this list is the byte stored in a frame, so 0 reads as Attack and 4 as
    /// Assist; reordering would rename the situations of existing recordings.
    /// </summary>
    public static readonly string[] StateNames = ["Attack", "Defense", "FreeBall", "BallClear", "Assist"];

    /// <summary>The recording in a file, or <c>null</c> when there is no such file.</summary>
    /// <exception cref="EndOfStreamException">The file ends before its counts say.</exception>
    /// <exception cref="InvalidDataException">The file is no recording.</exception>
    public static string? Load(string fileName)
    {
        if (!File.Exists(fileName))
        {
            return null;
        }

        using BinaryReader file =
            new(new BufferedStream(new GZipStream(File.OpenRead(fileName), CompressionMode.Decompress)));
        // The initializer runs from left to right, so the version's two bytes are read before the
        // four of the user's id.
        JObject recording = new() { ["version"] = file.ReadInt16(), ["userUID"] = file.ReadInt32() };
        int size = file.ReadByte();
        recording["teamSize"] = size;
        recording["homeTeam"] = Many(size, Member);
        recording["awayTeam"] = Many(size, Member);
        // One id for each player of both teams: a team size of 3 means 6 ids here, and 6 snapshots
        // in each full frame.
        recording["charIDList"] = Many(2 * size, () => file.ReadInt32());
        int frames = file.ReadInt32();
        recording["frameCount"] = frames;
        recording["frames"] = Many(frames, () => ReadFrame(file, 2 * size));
        return recording.ToString(Formatting.None);

        JToken Member() => new JObject { ["charID"] = file.ReadInt32(), ["characterID"] = file.ReadInt32() };
    }

    /// <summary>Takes memory only for what is really there, whatever the count claims.</summary>
    private static JArray Many(int count, Func<JToken> read)
        => count < 0
            ? throw new InvalidDataException("A count of the recording is below 0.")
            : [.. Enumerable.Range(0, count).Select(_ => read())];

    private static JObject Place(Vector3 place) => new() { ["x"] = place.X, ["y"] = place.Y, ["z"] = place.Z };

    private static JObject ReadFrame(BinaryReader file, int players)
    {
        JObject frame = new()
        {
            ["nowKey"] = Many(6, () => file.ReadBoolean()),
            ["nowDirection"] = new JObject { ["x"] = file.ReadSingle(), ["y"] = file.ReadSingle() },
            ["charBehavID"] = file.ReadUInt16(),
        };
        bool decides = file.ReadBoolean();
        frame["shouldSend"] = decides;
        // A frame without a decision ends here in the file too; reading on would eat into the next
        // frame.
        if (!decides)
        {
            return frame;
        }

        // A byte of 5 or more finds no name, and the null becomes an exception instead of a
        // nameless situation.
        frame["stateName"] = StateNames.ElementAtOrDefault(file.ReadByte())
            ?? throw new InvalidDataException("The recording names no situation.");
        frame["attackRemainTime"] = file.ReadSingle();
        frame["localTime"] = file.ReadSingle();
        frame["gameBehaviourID"] = file.ReadByte();
        frame["attackTeam"] = file.ReadByte();
        int scores = file.ReadUInt16();
        frame["scoreCount"] = scores;
        frame["scores"] = Many(scores, () => file.ReadUInt16());
        frame["characterData"] = Many(players, () =>
        {
            PlayerSnapshot player = PlayerSnapshot.Read(file);
            JObject fields = JObject.FromObject(player);
            // Replaces the position that the serializer wrote, so that it has the same x, y and z
            // keys as the ball's.
            fields["position"] = Place(player.position);
            return fields;
        });
        frame["ballPosition"] = Place(PlayerSnapshot.ReadPlace(file));
        frame["ballBehaviour"] = file.ReadByte();
        return frame;
    }
}
