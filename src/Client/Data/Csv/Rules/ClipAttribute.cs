namespace Tables;

/// <summary>Names a motion of the players.</summary>
public sealed class ClipAttribute() : AssetAttribute("Assets/ZanraGame/Res/CharacterAnimations/MD/MD@{0}.FBX");
