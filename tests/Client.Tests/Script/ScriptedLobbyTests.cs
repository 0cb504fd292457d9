/// <summary>What scripts ask of a real back end.</summary>
public sealed class ScriptedLobbyTests : OnlineLobby
{
    [Fact]
    public void The_standing_on_the_ladder_is_fetched_before_its_screen_is_opened()
    {
        Script("""
            import("Utile").m_Hook_GetRankGameUserInfoAfter = function()
              stage = import("UsersDataManager").rankUser.stage
            end
            GameQualifyCtrl.GetRankGameUserInfo(2)
            """);
        Game.PlayUntil(() => Script("return stage") is not null);
        Assert.Equal(21.0, Script("return stage"));
    }
}
