/*
 * Checks what the game asks of the device and how it takes the answers, from start links and
 * reminders to sharing, vibration and uploads. Requests to the device are noted in
 * DeviceCalls.Noted, and Calls picks them out by member name in the order they were made, so the
 * argument positions in the assertions follow each call's signature. Messages from the device are
 * played by Object.Send. Game time passes through _game.Run, while background uploads are awaited
 * with Eventually.
 */
using BackEnd;
using Microsoft.Extensions.Time.Testing;
using MvKelvo.Engine3d;
using Sideline;
using Sideline.Tests;
using Zanra.Engine;

public sealed class DeviceTests : IDisposable
{
    private readonly ScriptGame _game = new();

    /// <summary>
    /// The room is read in lower case, whatever the case of the parameter's name, and runs up to
    /// the next equals sign: "GUID=AB12&amp;x=1" gives "ab12&amp;x". A link to another page, or one
    /// without a guid, gives an empty room.
    /// </summary>
    [Theory]
    [InlineData("game://x/watch_game?guid=AbC123", "abc123")]
    [InlineData("http://x/watch_game?GUID=AB12&x=1", "ab12&x")]
    [InlineData("game://x/other?guid=Q", "")]
    [InlineData("game://x/watch_game", "")]
    public void The_room_of_the_start_link_is_handed_out_once(string link, string room)
    {
        DeviceCalls.StartWith(new Uri(link));
        SchemeMgr.OnRuntimeMethodLoad();
        Assert.Equal(room, SchemeMgr.GetIns()!.UseRoomGuid());
        // Regaining the focus makes the game read the start link again, hence two getIntent calls,
        // yet the same link must not yield its room a second time.
        _game.Engine.SetFocused(false);
        _game.Engine.SetFocused(true);
        _game.Run(1);
        Assert.Equal(2, Calls("getIntent").Length);
        Assert.Equal("", SchemeMgr.GetIns()!.UseRoomGuid());
    }

    [Fact]
    public void Reminders_are_scheduled_anew_at_every_pause()
    {
        Calendar.Source = new FakeTimeProvider(new DateTimeOffset(2030, 6, 1, 21, 0, 0, TimeSpan.Zero));
        Quorra.GameManager.Instance!.LoadPreText();
        Preferences.Current.Set("LocalPush", """[{"id":"7","year":2040,"hour":22},{"id":8}]""");
        foreach (bool paused in (bool[])[true, false, true])
        {
            // Clearing before each change leaves only the calls of the last pause for the
            // assertions; otherwise those of the first pause would be counted as well.
            DeviceCalls.Noted.Clear();
            _game.Engine.SetPaused(paused);
        }

        Assert.Equal([0, 1, 2], Calls("CancelNotification").Select(args => args[1]));
        // Counted from the fixed clock at 21:00, 3600 seconds lead to 22:00 the same day and 22 *
        // 3600 to 19:00 the next day.
        Assert.Equal([22 * 3600, 3600, 3600], Calls("ScheduleNotification").Select(args => args[3]));

        Preferences.Current.Set("OpenLocalPush", 0);
        LocalPushManager.SetRepeatLocalPush();
        // The fallback of -1 tells a stored 0 from a missing entry.
        Assert.Equal(0, Preferences.Current.Get("local_notifications", -1));
        // Hours run from 0 to 23, so 24 makes the parser throw.
        Assert.ThrowsAny<Exception>(() => LocalPushManager.ParsePushData("""[{"hour":24}]"""));
    }

    [Fact]
    public void The_partner_refuses_a_login_hears_reports_and_no_code_is_logged()
    {
        PavoHelper.Initialize();
        PavoHelper partner = PavoHelper.Instance!;
        // The listener must be in place before the login. Until it is called loggedIn is nil, so
        // the false expected below proves that an answer came.
        _game.Do("EventManager.AddListener('Pavo_OnLoginCallBack', 1, function(_, _, ok) loggedIn = ok end)");
        (UsersDataManager.instance.playUserData.uid, UsersDataManager.instance.playUserData.level) = (10010001, 5);

        using LogLines log = new();
        partner.QuickLogin();
        partner.QueryMigrationCode("SECRET");
        partner.Object.Send("queryMigrationSuccess", "SECRET is known");
        partner.RoleLevelup();
        partner.CopyTextToClipboard("copied");
        _game.Run(0.1);

        Assert.Equal(false, _game.Do("return loggedIn"));
        Assert.Equal(["SECRET"], Calls("confirmMigrationCode")[0]);
        // Numbers are reported as text: the level 5 and the uid set above come back at positions 0
        // and 2.
        Assert.Equal(["5", "0", "10010001", "", "1001", "", "", "", "4"], Calls("roleLevelUp")[0]);
        Assert.Equal("copied", SystemInfoMgr.instance.CopyTextFromClipboard());
        // The code does reach the device call, but neither the query nor the success message that
        // repeats it may bring it into the log. The log is therefore opened before both.
        Assert.DoesNotContain(log.Lines, line => line.Contains("SECRET"));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_share_fails_in_a_box()
    {
        ShareKitHelper.Initialize();
        _game.Run(0.1);
        ShareKitHelper.Instance!.OnShare("", ShareInfo.PLATFORM_LINE, ShareInfo.TYPE_VIDEO, "", null);
        _game.Run(0.1);
        Assert.Equal(
            new Dictionary<string, object> { ["shareType"] = ShareKit.ContentType.Image }, Calls("share")[0][1]);
        Assert.True(KoPOPWindowUI.instance.IsShown);
    }

    [Fact]
    public void Vibration_and_brightness_keep_to_their_bounds()
    {
        GlobalConfigureManager.OPEN_VIBRATION = true;
        // The strength is held between 0 and 2, so -3, 1 and 7 give 50, 100 and 150. The call made
        // after vibration is switched off leaves no fourth entry.
        Array.ForEach([-3, 1, 7], NativeUtility.instance.Vibrate);
        GlobalConfigureManager.OPEN_VIBRATION = false;
        NativeUtility.instance.Vibrate(1);
        Assert.Equal([50L, 100, 150], Calls("Vibrate").Select(args => ((long[])args[1]!)[1]));

        AndroidBrightness.SetScreenBrightness(0);
        // The new brightness does not take effect at once, so the old -1 is still read here. After
        // the run it is 0.01, the lowest value, to which the 0 was raised.
        Assert.Equal(-1, AndroidBrightness.GetScreenBrightness());
        _game.Run(0.1);
        Assert.Equal(0.01f, AndroidBrightness.GetScreenBrightness());
    }

    [Fact]
    public void The_account_services_messages_reach_scripts_and_its_records_are_written()
    {
        SceneObject receiver = new SceneObject("Receiver").Add<SdkE3dCallbackInternal>().Object;
        _game.Do(
            "heard = 0 import('MvKelvo.Engine3d.SdkE3dCallbackInternal').OnSdkCallBack = function() heard = heard + "
                + "1 end");
        // Data that is a number instead of text causes one error and does not reach the script's
        // handler, which is why heard ends at 2 after three messages.
        receiver.Send("OnSdkMsgCallback", """{"callbackType":"OnFinishInit","code":0,"data":1}""");
        Assert.Single(_game.Errors);
        receiver.Send("OnSdkMsgCallback", """{"callbackType":"OnFinishInit","code":0,"data":""}""");
        Assert.Contains("\"type\":\"Activation\"", SdkE3dCallbackInternal.LastRecord);

        // The inner assignment yields the time that it stores, so the two times lie 12.6 seconds
        // apart, which the record rounds to 13.
        PatchMgr.Inst.UpdateSuccessTime = (PatchMgr.Inst.ReachUpdateTime = Calendar.Now).AddSeconds(12.6);
        SdkE3dCallbackInternal.Update_ForSyslog(1);
        receiver.Send("OnSdkMsgCallback", """{"callbackType":"OnFinishInit","code":0,"data":""}""");
        Assert.EndsWith("\"use_time\":\"13\"}", SdkE3dCallbackInternal.LastRecord);
        Assert.Equal(2.0, _game.Do("return heard"));
    }

    [Fact]
    public void An_upload_tells_how_it_went()
    {
        using WebServer web = new();
        // The empty entry is enough for the address to exist; an address without an entry makes
        // the upload fail.
        web.Files["/video"] = [];
        string file = Path.Combine(Folders.Data, "video");
        File.WriteAllText(file, "frames");
        Assert.True(VedioUploader.UploadPPP(file, web.Address + "video", new() { ["Content-Type"] = "video/mp4" }));
        Assert.False(VedioUploader.UploadPPP(file, web.Address + "nowhere", null));

        // The two direct uploads leave nothing to collect here. Only Upload delivers its result
        // through Update, which returns null until there is one.
        Assert.Null(VedioUploader.Update());
        VedioUploader.Upload(web.Address + "video", file + ".missing", null, "tag");
        VedioUploader.UploadResult? result = null;
        Eventually.Holds(() => (result = VedioUploader.Update()) is not null);
        Assert.Equal((false, "tag"), (result!.ok, result.url_id));
    }

    [Fact]
    public void A_numbered_upload_is_logged_without_what_lets_one_in()
    {
        using WebServer web = new();
        web.Files["/video"] = "thanks"u8.ToArray();
        string file = Path.Combine(Folders.Data, "video");
        File.WriteAllText(file, "frames");
        using LogLines log = new();
        VedioUploader.Upload2(web.Address + "video?key=secret", file, new() { ["Authorization"] = "secret" });
        // Waiting for the success line first means that the check below covers the whole upload,
        // whose address and header both contain the word. The line ends with the server's answer.
        Eventually.Holds(() => log.Lines.Contains("UploadVideoSuccess, 1, thanks"));
        Assert.DoesNotContain(log.Lines, line => line.Contains("secret", StringComparison.Ordinal));
    }

    [Fact]
    public void The_readout_follows_the_memory_only_while_it_is_shown()
    {
        static Label Line() => new SceneObject("Line").Add<Label>();
        DeviceInfo info = new SceneObject("Info").Add<DeviceInfo>(
            made => (made.deviceModel, made.operatingSystem, made.systemMemoryText) = (Line(), Line(), Line()));
        _game.Run(0.1);
        Assert.Matches(@"^System Memory Size : \d+ / \d+$", info.systemMemoryText.Text);
        (info.Enabled, info.systemMemoryText.Text) = (false, "");
        // The text was emptied by hand while the component was disabled; a readout still at work
        // would have filled it again.
        _game.Run(0.1);
        Assert.Equal("", info.systemMemoryText.Text);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A member that was not called gives an empty array, so a test that takes the first call
    /// directly then ends in an index exception.
    /// </summary>
    private static object?[][] Calls(string member)
        => [.. DeviceCalls.Noted.Where(call => call.Member == member).Select(call => call.Args)];
}
