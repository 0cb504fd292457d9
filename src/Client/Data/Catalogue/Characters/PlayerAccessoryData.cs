/// <summary>Something that a character can wear, and how it sits on him.</summary>
public sealed class PlayerAccessoryData
{
    public int item_id;
    public string name = "";
    public string doc = "";
    public int patch_type;
    public int Character_id;
    public string bone_name = "";
    public string obj_path = "";
    public int scale;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float rotation_x;
    public float rotation_y;
    public float rotation_z;
    public string common_effect_id = "";
    public string common_effect_value = "";
    public int price_cash;
}
