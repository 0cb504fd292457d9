using System.Text.Json;
using Quorra;

public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Whatever_the_back_end_gives_the_game_credits_alike()
    {
        string[] gifts =
        [
            "coin:50|cash:5", "item:2:1|item:450:3|item:550:4", "exp:350", "character_exp:2:700", "character:17:2h",
            "character:17:1h", "character:17|skin:1044:1d", "skin:1044", "double_coin:3|double_exp:2h",
            "double_coin:4|double_exp:1h",
        ];
        foreach (string gift in gifts)
        {
            UsersDataManager.now_dt = _game.Server.Peek(world => world.Now);
            string reply = _game.Server.Peek(
                world => JsonSerializer.Serialize(new[] { new { err = 0, detail = world.Bank.Grant(User.uid, gift) } }));
            Util.CallMethod("ZanraLuaFuncUtil", "GetRewards", reply);
            _game.Settle();
        }
    }
}
