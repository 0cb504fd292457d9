namespace Zanra;

/// <content>An action that is armed and waits for its moment.</content>
public sealed partial class Character
{
    public sealed class PendingBehaviour
    {
        public CharacterBehaviour.ID behaviour;
        public float startTime;
        public float duringTime;

        public bool isEnabled => duringTime >= GameTime.local - startTime;
    }
}
