/*
 * Checks that Lua pushed by a server runs only when its signature fits the chosen back end's
 * public key. Each test has its own P-256 key: Signed and Push build JSON with signatures made by
 * it, and Trust makes its public half the one to check against. Scripts enter either through
 * GetServerLuaScripts, which keeps them until LoadLua runs them, or through RunPushed, which runs
 * them directly. The Lua global ran records what was executed.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

public sealed class PushedScriptTests : IDisposable
{
    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    [Fact]
    public void A_forged_script_between_two_good_ones_is_skipped_and_every_login_runs_all_again()
    {
        using ScriptGame game = new();
        game.Do("ran = ''");
        // Of the five entries only a and c are good. The first has no script, b gets an extra
        // space after it was signed, which changes its bytes but not its meaning, and the fourth
        // has no real signature.
        string list = $$"""
            [{"err":0,"lua_list":[{"id":1}, {{Signed("ran = ran .. 'a'")}},
            {{Signed("ran = ran .. 'b'").Replace("ran = ", "ran =  ")}}, {"lua":"ran = 0","sign":"?"},
            {{Signed("ran = ran .. 'c'")}}]}]
            """;
        TimelyLuaPush.instance.GetServerLuaScripts(list);
        TimelyLuaPush.instance.LoadLua();
        // No key is trusted yet, so even the well-signed scripts do not run.
        Assert.Equal("", game.Do("return ran"));

        Trust();
        TimelyLuaPush.instance.LoadLua();
        // The slice takes off the outer brackets, so the push is also accepted as a bare object.
        // The first LoadLua after Trust ran "ac"; this one runs both kept pushes, "acac", which
        // makes six letters.
        TimelyLuaPush.instance.GetServerLuaScripts(list[1..^1]);
        TimelyLuaPush.instance.LoadLua();
        Assert.Equal("acacac", game.Do("return ran"));
    }

    /// <summary>Its host mends one after the other, and each login brings all of them anew.</summary>
    [Fact]
    public void Of_the_kept_scripts_each_that_fails_is_named_until_it_is_mended()
    {
        using ScriptGame game = new();
        Trust();
        game.Do("ran = ''");
        Assert.StartsWith("easy: ", Assert.Throws<LuaScriptException>(() => LogIn("if", "if")).Message);
        // Only hard is named now, so the mended easy has taken the place of the broken one kept
        // under the same name.
        Assert.StartsWith("hard: ", Assert.Throws<LuaScriptException>(() => LogIn("ran = ran .. 'b'", "if")).Message);
        game.Do("ran = ''");
        LogIn("ran = ran .. 'b'", "ran = ran .. 'c'");
        // Only the end is compared, because kept scripts run again at each login and may put more
        // letters in front.
        Assert.EndsWith("abc", (string)game.Do("return ran")!);

        void LogIn(string easy, string hard)
        {
            TimelyLuaPush.instance.GetServerLuaScripts(
                $$"""{"lua_list":[{{Signed("ran = ran .. 'a'")}}, {{Named("easy", easy)}}, {{Named("hard", hard)}}]}""");
            TimelyLuaPush.instance.LoadLua();
        }

        // The name goes in right behind the opening brace. The signature covers the Lua text
        // alone, so it still fits.
        string Named(string name, string lua) => Signed(lua).Insert(1, $"\"name\":\"{name}\",");
    }

    [Fact]
    public void Nothing_runs_of_a_push_that_is_cut_off_and_nothing_after_an_error()
    {
        using ScriptGame game = new();
        Trust();
        string push = Push("ran = 1");
        // Cutting the closing brackets leaves the first script complete, yet it must not run: the
        // whole push is parsed before anything is executed.
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => TimelyLuaPush.RunPushed(push[..^3]));
        Assert.Throws<LuaScriptException>(() => TimelyLuaPush.RunPushed(Push("error('broken')", "ran = 1")));
        Assert.Null(game.Do("return ran"));
    }

    [Fact]
    public void A_pushed_script_changes_a_match_and_another_takes_it_back()
    {
        new Row(Zanra.CharacterBehaviour.ID.Layup).At(0, 8.5f).OnlyAlone()
            .Do(_ =>
            {
                Trust();
                LuaScriptMgr.Current.Start();
                TimelyLuaPush.RunPushed(
                    Push("import('Zanra.Layup').m_Hook_GetShootPercent = function() return 0.0123 end"));
            })
            .Stick(Way.ToRim).Wait(0.2).Press(Keys.Shoot).Plays("layupshot")
            .When(play => play[Who.User].state.shootpercent == 0.0123f, "a layup at the script's chance")
            .Check(play =>
            {
                Zanra.Layup layup = play[Who.User].Object.GetInChildren<Zanra.Layup>(inactiveToo: true)!;
                Assert.Equal(0.0123f, layup.GetShootPercent());
                // Setting the hook to nil gives the method its own calculation back.
                TimelyLuaPush.RunPushed(Push("import('Zanra.Layup').m_Hook_GetShootPercent = nil"));
                Assert.NotEqual(0.0123f, layup.GetShootPercent());
            })
            .Prove();
    }

    public void Dispose() => _key.Dispose();

    private void Trust() => BackEndAddress.Chosen
        = new(new BackEndAddress("localhost", PublicKey: Convert.ToBase64String(_key.ExportSubjectPublicKeyInfo())));

    private string Push(params string[] scripts)
        => $$"""[{"err":0,"detail":[{{string.Join(',', scripts.Select(Signed))}}]}]""";

    /// <summary>
    /// Signs the UTF-8 bytes of the script itself and not its JSON form, so escaping in the JSON
    /// has no effect on the check.
    /// </summary>
    private string Signed(string lua) => JsonSerializer.Serialize(
        new
        {
            id = 1,
            lua,
            sign = Convert.ToBase64String(_key.SignData(Encoding.UTF8.GetBytes(lua), HashAlgorithmName.SHA256))
        });
}
