public static class ZanraGameChatWindowConsts
{
    public const string loadPath = "assets/zanralobby/res/prefab/popwin/popwini/ZanraGameChatWindowUI.prefab";
}
