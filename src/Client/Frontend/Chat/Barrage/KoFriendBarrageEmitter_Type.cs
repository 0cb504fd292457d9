public enum KoFriendBarrageEmitter_Type
{
    ON = 0,
    OFF = 1,
}
