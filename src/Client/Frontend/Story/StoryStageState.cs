/// <summary>How the player entered or left a stage of the story.</summary>
public enum StoryStageState
{
    None = 1,
    Start = 2,
    Repeat = 3,
    PerfectRepeat = 4,
    FirstlyPassEnd = 5,
    FirstlyPerfectEnd = 6,
    ModifyFirstlyPerfectEnd = 7,
    RepeatPerfectPassEnd = 8,
    RepeatPassEnd = 9,
    NoPassEnd = 10,
}
