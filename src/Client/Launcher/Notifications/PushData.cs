/// <summary>One reminder.</summary>
public sealed class PushData
{
    public int id;

    /// <summary>Means something to the device alone.</summary>
    public int block;

    /// <summary>When it is shown, in local time.</summary>
    public DateTime time;
    public string title = "";
    public string msg = "";
    public string ext = "";
    public int mode;
    public int repeatCalender;
    public int repeatInterval;
}
