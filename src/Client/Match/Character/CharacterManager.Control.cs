namespace Zanra;

/// <content>Who plays whom.</content>
public sealed partial class CharacterManager
{
    public void UpdateCharacterType(ChangeCharacterType cmd) => throw new NotImplementedException();

    public void SetAIControl(uint charID, bool enable) => throw new NotImplementedException();

    public void SetAIControlHeadupDisable(uint charID) => throw new NotImplementedException();

    public UICharacter? GetUICharacter(uint charID) => throw new NotImplementedException();

    public void LockControlChange(bool isLocked) => m_bLockControlChange = isLocked;

    /// <summary>Hands the user the next team-mate whom the AI plays.</summary>
    public void ChangeUserControlPlayerAuto() => throw new NotImplementedException();

    public void ChangeUserControlPlayerManual(uint previousCharID, uint nextCharID) => throw new NotImplementedException();
}
