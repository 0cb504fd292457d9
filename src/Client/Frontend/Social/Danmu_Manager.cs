using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>Lets short texts fly across the screen, each in a lane of its own.</summary>
public sealed class Danmu_Manager : Component
{
    private const int BandHeight = 480;
    private const float StartX = 200;
    private const float LowestY = -220;

    /// <summary>How many lanes there are, and lines for them.</summary>
    public static int num = 40;

    private static readonly Wait s_betweenLines = Wait.Seconds(0.2);

    /// <summary>The resting line that is copied.</summary>
    public Match_Danmu textPrefab = null!;

    /// <summary>A script that runs the lanes in place of this class.</summary>
    public LuaTarget? luaTarget;

    private readonly Queue<string> Texts = new();

    /// <summary>The lanes in use, the one that was taken first in front.</summary>
    private readonly List<int> ids = [];

    /// <summary>The free lanes.</summary>
    private readonly List<int> remains = [];
    private readonly List<Match_Danmu> objs_static = [];
    private int using_id;
    private float cellh;
    private Routine? _loop;

    public void Play(string text)
    {
        if (luaTarget is null)
        {
            Texts.Enqueue(text);
        }
        else
        {
            luaTarget.InvokeLuaMethod("Play", text);
        }
    }

    /// <summary>Drops the texts that wait, and starts none until it is enabled again.</summary>
    public void StopPlay()
    {
        Texts.Clear();
        _loop?.Stop();
    }

    /// <summary>Hides the lines that fly.</summary>
    public void HidePlay() => objs_static.FindAll(line => line != null && line.IsPlaying()).ForEach(
        line => line.StopPlay());

    /// <summary>Takes any free lane.</summary>
    public void GetUseID()
    {
        if (remains.Count > 0)
        {
            using_id = remains[Chance.Show.Range(0, remains.Count)];
            remains.Remove(using_id);
            ids.Add(using_id);
        }
    }

    protected override void OnStart()
    {
        cellh = num == 0 ? 0 : BandHeight / num;
        for (int lane = 1; lane <= num && luaTarget is null; lane++)
        {
            remains.Add(lane);
            if (textPrefab.Object.Copy(Object).Get<Match_Danmu>() is { } line)
            {
                (line.id, line.Object.Active) = (lane, false);
                objs_static.Add(line);
            }
        }
    }

    protected override void OnEnabled() => _loop = luaTarget is null ? Run(StartLines()) : null;

    protected override void OnDisabled() => _loop?.Stop();

    private IEnumerator StartLines()
    {
        while (true)
        {
            if (Texts.Count > 0 && ids.Count < num && objs_static.FindLast(each => !each.IsPlaying()) is { } line)
            {
                GetUseID();
                line.Transform.LocalPosition = new Vector3(StartX, (cellh * (using_id - 1)) + LowestY, 0);
                line.StartPlay(Texts.Dequeue());
                line.Done = FreeLane;
            }

            yield return s_betweenLines;
        }
    }

    private void FreeLane()
    {
        if (ids is [int oldest, ..])
        {
            ids.RemoveAt(0);
            remains.Add(oldest);
        }
    }
}
