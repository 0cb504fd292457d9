/*
 * Runs the coaching tool's command line: the first word picks a command, and the words after it
 * are read by place through Number, which falls back to a default where one is missing. Results go
 * to standard output; a finished command returns 0, one that fails with an expected kind of error
 * returns 1, and one that matches no case returns 2 with the help text. Squad starts this same
 * assembly again with its own command word, so a worker process also comes through here.
 */
using Coach;
using Sideline;

// The order of the options in these lines has to agree with the places that the cases below hand
// to Number.
const string Help = """
    judge BRAIN BRAIN [A-SIDE [MATCHES [WORKERS [SEED]]]]   plays many matches and prints both box scores
    story PERSON [MATCHES [WORKERS [STAGE...]]] how often somebody wins each stage and does its other tasks
    rank BRAIN [DUELS [WORKERS [PLAYER...]]]    who of the roster wins how many duels against everybody else
    watch BRAIN BRAIN [A-SIDE [SEED]]           tells one match, two lines a second
    imitate FOLDER [MATCHES [WORKERS [SEED]]]   writes networks that play like the hard tree
    train FOLDER [ROUNDS [WORKERS [SEED]]]      improves the networks in a folder by self-play
    Brains: easy, normal, hard (trees), goals, policy1 to policy5, driver, shooter, tutor, or a folder of networks.
    "hard+1+8" is a tree with mentors 1 and 8, "hard+lv5" one with skills of level 5.
    People, as the first: newcomer, regular, camper (waits under the ring), thief (steals), blocker,
    shooter (from behind the arc), passer.
    They meet title, duel1 to duel3 (EASY to HARD) or stage1 to stage15.
    """;
int workers = Math.Max(1, Environment.ProcessorCount - 1);
// Info is dropped and the rest goes to the error stream. Standard output has to stay free of it,
// since a Squad worker sends binary decisions there and a stray line would garble them.
Log.Written += (level, text) => (level == LogLevel.Info ? TextWriter.Null : Console.Error).WriteLine(text);
try
{
    switch (args)
    {
        // With fewer than two brains this does not match and the help is shown. "judge hard easy 3
        // 500 8 42" plays 500 matches on 8 workers from seed 42.
        case ["judge", string first, string second, ..]:
            (BoxScore one, BoxScore other) =
                Judge.Compare(Brain.Named(first), Brain.Named(second), Number(3, 3), Number(4, 200),
                    (ulong)Number(6, 1), Number(5, workers));
            Console.WriteLine($"{first}: {one}\n{second}: {other}");
            return 0;
        case ["story", string person, ..]:
            Dictionary<int, string[]> tasks = Career.Tasks();
            int[] stages = args.Length > 4 ? Array.ConvertAll(args[4..], int.Parse) : [.. tasks.Keys];
            // Zip pairs by position, so Story must answer in the order of the stages that it was
            // given.
            foreach ((int stage, BoxScore score) in
                stages.Zip(Judge.Story(Brain.Named(person), stages, Number(2, 64), Number(3, workers))))
            {
                // A stage's tasks are tallied one after another from FirstTask on, so the third
                // task is read at FirstTask + 2, as a share of the matches.
                Console.WriteLine($"{stage,2}: " + string.Join(", ", tasks[stage].Select(
                    (task, index) => $"{task} {score.Per(Tally.FirstTask + index, Tally.Matches):0%}")));
            }

            return 0;
        case ["rank", string brain, ..]:
            // Min keeps the range inside the array: for "rank hard" it starts at 2, the end, and
            // gives an empty list, where 4 would throw.
            int[] players = Array.ConvertAll(args[Math.Min(4, args.Length)..], int.Parse);
            foreach ((int player, BoxScore score) in
                Judge.Rank(Brain.Named(brain), Number(2, 2), players, Number(3, workers)))
            {
                Console.WriteLine($"{player}: {score}");
            }

            return 0;
        case ["watch", string first, string second, ..]:
            Commentator.Tell(Brain.Named(first), Brain.Named(second), Number(3, 3), (ulong)Number(4, 1), Console.Out);
            return 0;
        case ["imitate", string folder, ..]:
            Imitation.Run(Number(2, 200), (ulong)Number(4, 1), Number(3, workers)).Save(folder);
            return 0;
        case ["train", string folder, ..]:
            new SelfPlay(folder, (ulong)Number(4, 1), Number(3, workers)).Run(Number(2, 500));
            return 0;
        case [Crew.Command]:
            Crew.Work();
            return 0;
        // Matches the bare word alone. The process then serves matches until its standard input is
        // closed, which Squad.Dispose does.
        case [Squad.Command]:
            Squad.Work();
            return 0;
        default:
            Console.Error.WriteLine(Help);
            return 2;
    }
}
catch (Exception error) when (error is FormatException or InvalidOperationException or IOException)
{
    Console.Error.WriteLine(error.InnerException is { } cause ? $"{error.Message}\n{cause}" : error.Message);
    return 1;
}

// Places count from the command at 0. In "train nets 50" place 2 gives 50 and place 3 the default,
// so a later option can be given only after those before it. A word that is no number throws a
// FormatException, which ends in code 1.
int Number(int place, int usual) => place < args.Length ? int.Parse(args[place]) : usual;
