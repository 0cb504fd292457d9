/// <summary>A connection for matchmaking alone. None is made: the match channel shares the function socket.</summary>
public sealed class HqMatchSocket : HqSocket;
