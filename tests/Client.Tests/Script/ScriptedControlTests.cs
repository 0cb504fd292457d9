/*
 * Plays input, time and scene changes through a ScriptGame and checks what reaches the scripts
 * behind interface components. Listening binds a script that has just the functions a test names,
 * each of which adds its name and argument to the Lua global heard; Heard reads that back as one
 * string, so order and arguments are compared together. Other tests call LuaUtil or the sprite
 * loader directly and look at the controls afterwards. Loading, tweens and lists need time, so
 * their tests call Run before they check.
 */
using System.Numerics;
using Sideline;

/// <summary>What scripts do with the interface: events that reach them, and lists, tweens and pictures.</summary>
public sealed class ScriptedControlTests : IDisposable
{
    // Has the functions that are named before it, each of which notes its call.
    private const string Listener = """
        heard = ""
        local t = {}
        for name in names:gmatch("%S+") do
          t[name] = function(_, value)
            local isPointer = type(value) == "userdata"
            heard = heard .. name .. "(" .. tostring(isPointer and value.Delta.x or value) .. ") "
          end
        end
        return t
        """;

    private readonly ScriptGame _game = new();

    private object? Heard => _game.Do("return heard");

    [Fact]
    public void A_finger_is_followed_as_far_as_the_script_has_functions()
    {
        SceneObject pad = OnCanvas("Pad");
        // Names only four functions. A pointer event without a function here must pass in silence,
        // which the check for no errors at the end confirms.
        LuaTarget target = Listening("OnPointerDown OnBeginDrag OnDrag OnEndDrag", pad);
        pad.Add<LuaTargetDragEvent>(drags => drags.target = target);
        _game.Engine.Step();
        Canvas canvas = Canvas.Of(pad)!;
        // The layout has to be done before the box is read, since the touch is aimed at its
        // centre.
        canvas.LayOut();
        Vector2 middle = pad.Get<Touchable>()!.Box.Centre;
        // Input takes pixels while the box is in canvas units, hence the factor. The script gets
        // units back: a move of 40 arrives as 40 whatever the scale.
        _game.Engine.Input.TouchDown(0, middle * canvas.PixelsPerUnit);
        _game.Engine.Step();
        _game.Engine.Input.TouchMove(0, (middle + new Vector2(40, 0)) * canvas.PixelsPerUnit);
        _game.Engine.Step();
        _game.Engine.Input.TouchUp(0);
        _game.Engine.Step();
        // One move gives both the beginning of the drag and the drag itself, each with the full
        // 40, and lifting the finger reports no further movement.
        Assert.Equal("OnPointerDown(0) OnBeginDrag(40) OnDrag(40) OnEndDrag(0) ", Heard);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Focus_drawing_and_fixed_calls_do_not_ask_whether_the_function_is_there()
    {
        LuaTarget target = Listening("OnDraw Count UpdateItem");
        target.Object.Add<LuaTargetGUIEvent>(drawing => drawing.luaTarget = target);
        target.Object.Add<LuaTargetApplicationFocusEvent>(focus => focus.luaTarget = target);
        _game.Engine.Step();
        // The script has no OnFocus, so this must log an error instead of being passed over,
        // unlike the pointer events.
        _game.Engine.SetFocused(false);
        // argsType selects which argument field is handed over, here intArg, so Count hears 5.
        target.Object.Add<LuaTargetEvent>(
            call => (call.methodName, call.argsType, call.intArg) = ("Count", LuaTargetEvent.ArgsType._int, 5))
            .Invoke(target);
        target.Object.Add<LuaLoopItem>(item => item.luaTarget = target).UpdateItem("row");
        Assert.Equal("OnDraw(nil) Count(5) UpdateItem(row) ", Heard);
        Assert.Contains("cannot find lua method [OnFocus] in script Trial", _game.Errors);
    }

    [Fact]
    public void Controls_hand_their_new_value_to_the_script()
    {
        LuaTarget target = Listening("Switch Slide Type Enter");
        Toggle toggle = OnCanvas("Switch").Add<Toggle>();
        Slider slider = OnCanvas("Slide").Add<Slider>();
        InputField field = OnCanvas("Type").Add<InputField>();
        foreach (Component control in (Component[])[toggle, slider, field])
        {
            // Each object bears the name of the function it should call. For these controls
            // AddClick listens to the changed value, so no click is needed.
            target.AddClick(control.Object, target.luaTable![control.Object.Name] as LuaFunction);
        }

        LuaUtil.RegisterInputFieldEvent_OnTextEnd(target, field.Object, (LuaFunction)target.luaTable!["Enter"]!);
        (toggle.IsOn, slider.Value, field.Text) = (true, 0.5f, "Ann");
        // Setting the text has only called Type; Enter needs the submit event, raised here by
        // hand.
        field.Submitted.Raise("Ann");
        Assert.Equal("Switch(true) Slide(0.5) Type(Ann) Enter(Ann) ", Heard);
    }

    [Fact]
    public void A_list_gives_its_cells_the_scripts_tables()
    {
        SceneObject area = OnCanvas("List");
        Place content = new SceneObject("Cells", area).Add<Place>();
        area.Add<ScrollView>(view => view.Content = content);
        // The cell serves as the pattern for the list and is kept inactive. It lies beside the
        // content, so the search for cells below does not find it.
        SceneObject cell = new("Cell", area) { Active = false };
        cell.Add<Place>();
        _game.State.Globals["list"] = area.Add<ScrollableAreaController>(
            list => (list.content, list.cellPrefab) = (content, cell.Add<LuaInventorySlot>()));
        // The second row is a text, to show that a cell gets a null table for a row that is none.
        _game.Do("""
            local rows = LuaUtil.MakeArrayList { { id = 7 }, "no table" }
            LuaUtil.ScrollAreaInitData(list, rows, function() filled = true end, 3)
            """);
        _game.Run(1);
        Assert.Equal(true, _game.Do("return filled"));
        // Cells are sorted by their data index, so the test does not depend on the order of the
        // children.
        Assert.Equal(
            [7.0, null],
            content.Object.GetAllInChildren<LuaInventorySlot>().OrderBy(slot => slot.DataIndex)
                .Select(slot => slot.luaTable?["id"]));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_colour_is_tweened_and_pictures_come_or_nothing_is_called()
    {
        Label label = OnCanvas("Words").Add<Label>();
        _game.State.Globals["label"] = label;
        // The tween takes half a second and the picture is there earlier, which gives the order in
        // heard. The missing file must neither call its function nor log an error that this test
        // would wait for.
        _game.Do("""
            heard = ""
            local ranks = "assets/zanralobby/res/unpackedimages/rank/"
            LuaUtil.TweenColorTo(label, 0.5, "Tint", 1, 0, 0, 1, 0, function() heard = heard .. "red" end)
            LuaUtil.LoadSprite(ranks .. "rank_a_3.png", function(picture) heard = heard .. picture.Icon .. " " end)
            LuaUtil.LoadSprite(ranks .. "none.png", function() heard = heard .. "none " end)
            """);
        _game.Run(1);
        Assert.Equal(("rank-gold red", new Color(1, 0, 0, 1)), (Heard, label.Tint));
        Assert.Equal("4", _game.Say("return #LuaUtil.GetWorldCorners(label)"));
    }

    [Fact]
    public void The_picture_that_was_asked_for_last_stays_though_another_takes_longer()
    {
        const string Ranks = "assets/zanralobby/res/unpackedimages/rank/rank_a_";
        DrawingView view = OnCanvas("Icon").Add<DrawingView>();
        // Loaded without a view, to have the very instance that the view should end with.
        Drawing? quick = AssetBundleLoader.LoadSprite(Ranks + "3.png");
        // Both requests go to one view, and the earlier one must not overwrite the later when it
        // completes.
        AssetBundleLoader.LoadSprite(Ranks + "4.png", view);
        AssetBundleLoader.LoadSprite(Ranks + "3.png", view);
        _game.Run(1);
        Assert.Same(quick, view.Drawing);

        AssetBundleLoader.LoadSprite(Ranks + "5.png", view);
        // Clearing the view after a request counts as a newer choice, so the picture that arrives
        // afterwards is not shown.
        view.Drawing = null;
        _game.Run(1);
        Assert.Null(view.Drawing);
    }

    [Fact]
    public void Every_stage_of_the_ladder_has_its_badges()
    {
        (DrawingView icon, DrawingView number) =
            (OnCanvas("Icon").Add<DrawingView>(), OnCanvas("Number").Add<DrawingView>());
        Quorra.GameManager.Instance!.LoadPreText();
        // Without divisions the loop would check nothing and still pass.
        Assert.NotEmpty(DivisionDataManager.instance.divisionList);
        foreach (DivisionData division in DivisionDataManager.instance.divisionList)
        {
            (string, string) wanted = ($"{division.phase}", division.rank_list > 0 ? $"{division.rank_list}" : "");
            foreach (Action<DrawingView, DrawingView, int> show in (Action<DrawingView, DrawingView, int>[])
                [CommonFunc.ChangeLargeRankIcon, CommonFunc.ChangeLittleRankIcon])
            {
                (icon.Drawing, number.Drawing, number.Enabled, number.Object.Active) = (null, null, true, true);
                show(icon, number, division.stage);
                _game.Run(0.1);
                // The phase is the last character of the picture's name. A number view that is not
                // running counts as empty, whatever drawing it still holds.
                Assert.Equal(wanted, (icon.Drawing!.Name[^1..], number.IsRunning ? number.Drawing!.Key : ""));
            }
        }

        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_scene_is_loaded_in_its_stages_and_unloaded_later()
    {
        // The functions are passed as during, after and before, but are heard as before, during
        // and after.
        _game.Do("""
            heard = ""
            local function note(stage) return function() heard = heard .. stage .. " " end end
            LuaUtil.LoadSceneAsync("widgets", 0, note "during", note "after", note "before")
            """);
        _game.Run(3);
        Assert.Equal(("before during after ", "widgets"), (Heard, Scene.Active.Name));
        // With 1 as its last argument the scene is loaded beside widgets, which stays open.
        _game.Do("""
            LuaUtil.LoadScene("assets/zanralobby/scene/launch", "launch", 1)
            LuaUtil.GameStartCoroutine(LuaUtil.UnloadSceneCoroutine("launch", 0.5))
            """);
        // After 0.3 seconds the unloading, due at 0.5, has not happened; the next 0.3 take it past
        // that point.
        _game.Run(0.3);
        Assert.Equal(["Persistent", "widgets", "launch"], _game.Engine.Scenes.All.Select(scene => scene.Name));
        _game.Run(0.3);
        Assert.Equal(["Persistent", "widgets"], _game.Engine.Scenes.All.Select(scene => scene.Name));
        Assert.Empty(_game.Errors);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Gives each object a canvas of its own, so the controls of a test do not influence each
    /// other's layout.
    /// </summary>
    private static SceneObject OnCanvas(string name)
    {
        SceneObject thing = new(name, new SceneObject("Canvas").Add<Canvas>().Object);
        thing.Add<Place>();
        return thing;
    }

    /// <summary>
    /// names is put in front as a local that Listener reads, with the function names separated by
    /// spaces.
    /// </summary>
    private LuaTarget Listening(string names, SceneObject? on = null)
        => _game.Bind($"local names = '{names}' {Listener}", on);
}
