/*
 * Plays a 3v3 match with all kinds of log lines switched on, until each kind in a list has
 * appeared in the file as "(kind)".
 */
using Sideline;
using Zanra;
using LogType = TypeDebug.LogType;

public sealed class TypedMatchLogTests
{
    /// <summary>Whatever a developer can choose, a match has something to say about.</summary>
    [Fact]
    public void A_match_writes_about_everything_that_can_be_chosen()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        (Define.OUT_TYPE_DEBUG, TypeDebug.lType) = (true, LogType.All);
        AssetBundleLoader.LoadPrefab("assets/zanralobby/res/prefab/popwin/popwinii/duelcontest.prefab");
        string[] silent = ["PacketSend", "Bundle", "Sound", "FSM", "Input", "Camera", "Block"];
        // At most 60 rounds of 5 seconds are played. A kind once found is struck off, so later
        // rounds look only for the rest.
        for (int i = 0; i < 60 && silent.Length > 0; i++)
        {
            match.Play(5);
            TypeDebug.Close();
            string written = File.ReadAllText(Path.Combine(Folders.Cache, "TypeDebugLog.txt"));
            silent = Array.FindAll(silent, kind => !written.Contains($"({kind})"));
        }

        Assert.Empty(silent);
    }
}
