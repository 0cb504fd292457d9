using Sideline;

/// <summary>A drop-down whose rows show two more texts, in their children "item_args" and "ProjectName".</summary>
public sealed class ZanraDropDown : ZanraGameDropDown
{
    private readonly Dictionary<int, ZanraOptionData> _details = [];

    /// <summary>The label in which a script shows the first further text of the chosen answer.</summary>
    public Label? txt_args { get; private set; }

    /// <summary>The label for the second one.</summary>
    public Label? txt_sArgs { get; private set; }

    public void AddOptions(List<ZanraOptionData> options)
    {
        foreach (ZanraOptionData option in options)
        {
            _details[Options.Count] = option;
            Options.Add(option.text);
        }

        Show();
    }

    public override void SetOptions(IEnumerable<string> options)
    {
        _details.Clear();
        base.SetOptions(options);
    }

    /// <summary>Writes the further texts into the rows of the open list.</summary>
    public void ZanraShow()
    {
        Log.Info("Start---1");
        if (List == null)
        {
            return;
        }

        Log.Info("Start---2");
        for (int i = 0; i < Rows.Count; i++)
        {
            if (_details.TryGetValue(i, out ZanraOptionData? option))
            {
                Log.Info("--->>>> " + option.args);
                Rows[i].Find("item_args")?.Get<Label>()?.Text = option.args;
                Rows[i].Find("ProjectName")?.Get<Label>()?.Text = option.sArgs;
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        txt_args = Find("page/Text")?.Get<Label>();
        txt_sArgs = Find("ProjectLabel")?.Get<Label>();
        Log.Info("-=============>>>>  " + txt_args?.Text);
    }

    protected override void OnOpened(bool byPointer)
    {
        base.OnOpened(byPointer);
        ZanraShow();
    }
}
