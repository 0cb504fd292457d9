/*
 * Plays fourteen seeded matches, 1v1 for odd seeds and 3v3 for even ones, and notes how long the
 * ball stays in SHOOT once play begins and who ends that, then writes the notes to a text file
 * without asserting anything.
 */
using Sideline;
using Zanra;
public sealed class PeopleProbe
{
    [Fact]
    public void Probe()
    {
        List<string> o = [];
        for (ulong seed = 1; seed <= 14; seed++)
        {
            using HeadlessMatch m = new(seed, seed % 2 == 0 ? QuickStart.GameMode._3v3 : QuickStart.GameMode._1v1);
            m.PlayUntil(GameBehaviour.ID.Playing, 12);
            double t = Time.Now;
            m.Play(0.1);
            m.PlayUntil(() => m.Ball.state.behaviour != BallBehaviour.ID.SHOOT, 10);
            o.Add($"{seed} {Time.Now - t:0.00} {m.Ball.state.behaviour} {m.Ball.state.charBehaviour} {m.Ball.state.charID}");
            if (seed == 14)
            {
                SoundSource s = m.Manager.npcController.mcu.audioSource!;
                // Larger than the positions expected, so that a clip's first frame counts as a
                // start.
                double last = 9;
                // At 1/60 s a step this is at most 185 seconds.
                for (int i = 0; i < 60 * 185 && GameManager.Instance != null && s != null; i++)
                {
                    m.Engine.Step(1 / 60.0);
                    if (s != null && s.IsPlaying && s.Position < last) { o.Add($"  {Time.Now:0.00} {s.Clip!.Name}"); }
                    last = s != null && s.IsPlaying ? s.Position : 9;
                }
            }
        }
        File.WriteAllLines("/tmp/people/probe.txt", o);
    }
}
