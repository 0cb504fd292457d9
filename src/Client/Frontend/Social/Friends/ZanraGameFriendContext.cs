/// <summary>The account's friends.</summary>
public sealed class ZanraGameFriendContext() : UIContext(
    29, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameFriend.prefab", ["ZanraGame_Main/BP"]);
