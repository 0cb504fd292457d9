namespace Zanra;

/// <content>Who drives the player: his user, the AI, or a recording.</content>
public sealed partial class Character
{
    /// <summary>Recorded states drive the player.</summary>
    public bool manual
    {
        get => _manual;
        set => _manual = value;
    }

    public static void SetManualAll(bool isManual) => throw new NotImplementedException();

    public void ManualUpdate(CharacterState manualState) => throw new NotImplementedException();

    public void TurnOnAI() => throw new NotImplementedException();

    public void TurnOffAI() => throw new NotImplementedException();

    /// <summary>Switches a player of the user's side between the user and the AI.</summary>
    public void ChangeUserPlayMode(CharacterType characterType) => throw new NotImplementedException();
}
