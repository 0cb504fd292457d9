using System.IO.Compression;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Records how a person plays, for the policy to learn from: his keys in every frame, and the whole match whenever the
/// policy would decide. <see cref="AICollectedDataLoader"/> reads such a recording.
/// </summary>
public sealed partial class AIDataCollector : IDisposable
{
    public const ushort DataVersion = 0;

    public static string TempFileName = "tmp.bytes";
    public static string FolderName = "AI_Collected_Data";
    public static int MaxFileCount = 10;
    public static bool OpenCollect = true;

    private static Task s_zipping = Task.CompletedTask;

    private IRLStateManager? stateManager;
    private BinaryWriter? tempFileWriter;
    private long storedArrayPosition;
    private int frameCount;

    /// <summary>A finished recording is being compressed.</summary>
    public static bool isZipping => !s_zipping.IsCompleted;

    internal static string Folder => Path.Combine(Sideline.Engine.Current.DataFolder, FolderName);

    private static GameState game => GameManager.Current.state;

    /// <summary>Who quits as soon as the match is over would else lose its recording.</summary>
    public static void AwaitZipping() => s_zipping.Wait();

    public void Collect(Character user, bool[] nowKey, Vector2 nowDirection)
    {
        if (!OpenCollect)
        {
            return;
        }

        try
        {
            if (Follows(user))
            {
                Open(user);
            }

            if (tempFileWriter is not null && NextState() is >= 0 and int state)
            {
                WriteFrame(tempFileWriter, user, nowKey, nowDirection, state);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GiveUp(error);
        }
    }

    /// <summary>Ends the recording, and has another thread compress it into a file named after the match.</summary>
    public void Save()
    {
        if (tempFileWriter is not { } file)
        {
            return;
        }

        try
        {
            file.BaseStream.Position = storedArrayPosition;
            file.Write(frameCount);
            Dispose();
        }
        catch (IOException error)
        {
            GiveUp(error);
            return;
        }

        string key =
            string.Concat(ZanraLobby2Game.Instance.networkKey.Select(
                letter => char.IsAsciiLetterOrDigit(letter) || letter == '-' ? letter : '_'));
        (string source, string target) = (Path.Combine(Folder, TempFileName),
            Path.Combine(Folder, $"{(key == "" ? "EMPTY_ROOM_GUID" : key)}.bytes"));
        s_zipping = Task.Run(() => Zip(source, target));
    }

    public void Dispose()
    {
        BinaryWriter? file = tempFileWriter;
        tempFileWriter = null;
        file?.Dispose();
    }

    private static void Zip(string source, string target)
    {
        try
        {
            using MemoryStream packed = new();
            using (GZipStream zip = new(packed, CompressionLevel.Optimal))
            {
                zip.Write(File.ReadAllBytes(source));
            }

            SafeFile.Write(target, packed.ToArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The recording of the match was not kept: {error.GetType().Name}.");
        }
    }

    private static void WriteSnapshot(BinaryWriter file, int state)
    {
        file.Write((byte)state);
        file.Write(game.attackRemainTime);
        file.Write(GameTime.local);
        file.Write((byte)game.behaviour);
        file.Write((byte)game.attackTeam);
        file.Write((ushort)game.scores.Count);
        game.scores.ForEach(score => file.Write((ushort)score));
        foreach (Character character in Character.GetAll())
        {
            PlayerSnapshot.Of(character).Write(file);
        }

        PlayerSnapshot.WritePlace(file, Ball.Current.position);
        file.Write((byte)Ball.Current.state.behaviour);
    }

    /// <summary>Begins to follow a player; false when it is the one who is followed already.</summary>
    private bool Follows(Character user)
    {
        bool isNew = stateManager?.User != user;
        stateManager = isNew ? new RLPersonStateManager(user) : stateManager;
        return isNew;
    }

    /// <summary>The number of the player's situation in this frame; -1 for none.</summary>
    private int NextState()
    {
        stateManager?.Update();
        return Array.IndexOf(RLActionCharacter.KEY_SYSTEM_NAMES, stateManager?.StateName);
    }

    private void Open(Character user)
    {
        // The last recording may still be read from the file that this one is about to overwrite.
        Dispose();
        AwaitZipping();
        FileInfo[] kept = Directory.CreateDirectory(Folder).GetFiles("*.bytes");
        if (kept.Length > MaxFileCount)
        {
            kept.MinBy(file => file.CreationTimeUtc)?.Delete();
        }

        BinaryWriter file = tempFileWriter = new BinaryWriter(File.Create(Path.Combine(Folder, TempFileName)));
        file.Write(DataVersion);
        file.Write(user.charID);
        file.Write((byte)Character.GetHomeTeam().Count);
        foreach (Character character in (Character[])[.. Character.GetHomeTeam(), .. Character.GetAwayTeam()])
        {
            file.Write(character.charID);
            file.Write(character.characterid);
        }

        Character.GetAll().ForEach(character => file.Write(character.charID));
        storedArrayPosition = file.BaseStream.Position;
        file.Write(frameCount = 0);
    }

    private void WriteFrame(BinaryWriter file, Character user, bool[] keys, Vector2 stick, int state)
    {
        frameCount++;
        foreach (bool key in keys)
        {
            file.Write(key);
        }

        file.Write(stick.X);
        file.Write(stick.Y);
        file.Write((ushort)(user.currentBehaviour?.charBehavID ?? 0));
        bool decides = stateManager?.ShouldSend() == true;
        file.Write(decides);
        if (decides)
        {
            WriteSnapshot(file, state);
        }
    }

    /// <summary>A full disk must not spoil the match.</summary>
    private void GiveUp(Exception error)
    {
        Log.Warning($"The match is not recorded: {error.Message}");
        try
        {
            Dispose();
        }
        catch (IOException)
        {
            // What was still to be written is lost with the rest.
        }
    }
}
