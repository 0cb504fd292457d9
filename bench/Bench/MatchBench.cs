using System.Diagnostics;
using Sideline.Platform;
using Zanra;

namespace Sideline.Bench;

/// <summary>Whole matches: as fast as the processor allows, and in a window.</summary>
public static class MatchBench
{
    private const int Warmth = 1200;
    private const int LongestMatch = 60 * 60 * 20;

    /// <summary>Match frames a second without a window, and what a frame takes of memory.</summary>
    public static void Headless(string what, QuickStart.GameMode mode, double atLeast)
    {
        using GameProcess game = Open(mode);
        Play(game, Warmth);
        const int Frames = 20_000;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        Play(game, Frames);
        double rate = Frames / Stopwatch.GetElapsedTime(start).TotalSeconds;
        double allocated = (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)Frames;
        Console.WriteLine(
            $"{what}: {rate:0} frames a second (at least {atLeast:0}), {allocated:0} bytes a frame: {(rate >= atLeast ? "ok" : "TOO SLOW")}");
    }

    /// <summary>How long a frame of a match takes with everything drawn, six cheerleaders too. Needs a display.</summary>
    public static void InWindow(string what, double limit) => InWindow(what, limit, () =>
    {
        GameProcess game = Open(QuickStart.GameMode._3v3);
        new SceneObject("Clubs").Add<ClubTrophies>(clubs => clubs.trophies = [101, 102, 103, 201, 202, 203]);
        return game;
    });

    /// <summary>The same of the film before the match, which lasts little longer than these frames.</summary>
    public static void FilmInWindow(string what, double limit) => InWindow(
        what, limit, () => OpenUntil(() => GameManager.Instance?.state.behaviour == GameBehaviour.ID.Opening), 120);

    /// <summary>The same of the best moments after the match.</summary>
    public static void HighlightInWindow(string what, double limit)
        => InWindow(what, limit, () => OpenUntil(() => GameManager.Instance?.IsPlayhighlightRunning == true));

    /// <summary>The same of the lobby's main screen, as a developer opens it.</summary>
    public static void LobbyInWindow(string what, double limit) => InWindow(what, limit, () =>
    {
        GameProcess game = new();
        Scene.Load("assets/zanralobby/scene/gameMain.scene");
        return game;
    });

    private static void InWindow(string what, double limit, Func<GameProcess> open, int frames = 480)
    {
        if (!Window.HasDisplay)
        {
            Console.WriteLine($"{what}: not measured, there is no display.");
            return;
        }

        using GameProcess game = open();
        using Window window = new(game.Engine, what, 1280, 720, game.InterfaceLook);
        double[] times = new double[frames];
        for (int i = -frames / 2; i < times.Length; i++)
        {
            long start = Stopwatch.GetTimestamp();
            window.Step(1.0 / 60);
            if (i >= 0)
            {
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }

        Array.Sort(times);
        double middle = times[times.Length / 2];
        Console.WriteLine(
            $"{what}: {middle:0.0} ms (99 of 100 under {times[times.Length * 99 / 100]:0.0}; limit {limit}): {(middle <= limit ? "ok" : "TOO SLOW")}");
    }

    private static GameProcess OpenUntil(Func<bool> hasBegun)
    {
        GameProcess game = Open(QuickStart.GameMode._3v3);
        for (int frame = 0; !hasBegun(); frame++)
        {
            game.Engine.Step();

            // Who only stands about has no best moments.
            if (Character.user is { isAI: false, aiControl: not null } user)
            {
                user.charType = CharacterType.AI_ORIGINAL;
                user.userControl.Enabled = false;
                user.aiControl.Enabled = user.aiBehaviourControl.Enabled = true;
            }

            if (frame > LongestMatch)
            {
                throw new InvalidOperationException("The match never came to what is to be measured.");
            }
        }

        return game;
    }

    private static GameProcess Open(QuickStart.GameMode mode)
    {
        GameProcess game = new();

        // A player comes from the lobby, so the scripts run beside his match.
        LuaScriptMgr.Current.Start();
        Quorra.GameManager.Instance?.OnRepairInitialize(null);
        Schedule.InsertScheduleChunk();
        new SceneObject("QuickStart")
            .Add<QuickStart>(quickStart => (quickStart.gameMode, quickStart.stage) = (mode, 3));
        return game;
    }

    private static void Play(GameProcess game, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            game.Engine.Step();
        }
    }
}
