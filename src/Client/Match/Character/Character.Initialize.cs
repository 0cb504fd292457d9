namespace Zanra;

/// <content>Making a player out of his record in the roster.</content>
public sealed partial class Character
{
    public bool Initialize(CharacterInfo info) => throw new NotImplementedException();

    public static ZanraLobby2Game.CharacterInfo? GetLobby2GameCharInfo(string? nickName) => throw new NotImplementedException();

    public bool SetGamePositionWithTable() => throw new NotImplementedException();

    public bool InitializeSkillIndicator() => throw new NotImplementedException();

    public uint cheerLeaderID => throw new NotImplementedException();
}
