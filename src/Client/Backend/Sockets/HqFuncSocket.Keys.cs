/// <content>The keys of frames that answer no request.</content>
public sealed partial class HqFuncSocket
{
    /// <summary>What can be listened for while one connection lasts.</summary>
    public enum FuncStatusKey
    {
        RankGame = 9301,
    }
}
