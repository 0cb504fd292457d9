/*
 * Tests two helpers that work across threads. Calculagraph calls back from another thread when its
 * time is over, measured on a clock that the test moves by hand. LockFreeQueue passes numbers from
 * one producer thread to the test's own thread.
 */
using BackEnd;
using Microsoft.Extensions.Time.Testing;
using Sideline;

public class ThreadTests
{
    [Fact]
    public void A_timer_that_is_reset_keeps_quiet_and_then_calls_once()
    {
        FakeTimeProvider clock = new();
        Calendar.Source = clock;
        List<(object?, int)> calls = [];
        // A timeout of 0 is not taken; 10 stands in its place.
        Calculagraph timer = new("download") { Timeout = 0 };
        Assert.Equal(10, timer.Timeout);
        timer.Timeout = 1;
        timer.TimeOver += userdata =>
        {
            lock (calls)
            {
                calls.Add((userdata, Environment.CurrentManagedThreadId));
            }
        };
        timer.Start();
        // A second start must not lead to a second call.
        timer.Start();
        clock.Advance(TimeSpan.FromSeconds(0.9));
        // Without the reset, 0.9 + 0.9 = 1.8 seconds would be past the timeout of 1. Counted from
        // the reset it is 0.9.
        timer.Reset();
        clock.Advance(TimeSpan.FromSeconds(0.9));
        // It looks at the clock at least once a second.
        Thread.Sleep(1100);
        Assert.Empty(calls);
        clock.Advance(TimeSpan.FromSeconds(1));
        Eventually.Holds(() => !timer.HasStarted && calls.Count > 0);
        // Leaves time for a wrong second call to arrive before the calls are counted.
        Thread.Sleep(50);
        (object? userdata, int thread) = Assert.Single(calls);
        Assert.Equal("download", userdata);
        Assert.NotEqual(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void A_ring_hands_everything_over_in_order()
    {
        // So small a ring is full and goes round again and again during the 2000 numbers.
        LockFreeQueue<int> ring = new(2);
        Thread producer = new(() =>
        {
            // Starts at 1 because Dequeue answers 0 when nothing is there.
            for (int i = 1; i <= 2000; i++)
            {
                ring.Enqueue(i);
            }
        });
        producer.Start();
        for (int wanted = 1; wanted <= 2000;)
        {
            int found = ring.Dequeue();
            if (found != 0)
            {
                Assert.Equal(wanted++, found);
            }
        }

        Assert.True(ring.IsEmpty);
    }
}
