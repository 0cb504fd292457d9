/// <summary>The window in which a new player chooses his name and his head.</summary>
public sealed class SetUserNameContext()
    : WUIContext("assets/zanralobby/res/prefab/functionpanel/gameinit/SetUserNamePanel.prefab", ["Client/POP"]);
