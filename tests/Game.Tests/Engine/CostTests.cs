/*
 * Checks that steps in which nodes move, call, ask the space and hear held keys need no new
 * memory.
 */
namespace Clankdown.Tests;

public sealed class CostTests : EngineTest
{
    [Fact]
    public void A_step_that_creates_and_switches_nothing_allocates_nothing()
    {
        Node moving = new("moving"), late = new("late");
        moving.Add<Spy>().Stepping = () =>
        {
            moving.Position += System.Numerics.Vector3.UnitX;
            Ear.Called.Send("");
            Space.Stops(moving, System.Numerics.Vector3.UnitZ, 1, "Default");
        };
        late.Add<ClipPlayer>();
        late.Add<Capsule>().Radius = 1;
        Hands hands = new(Keys: [Key.A, Key.B]);
        // The first hundred steps may allocate, for instance for lists that grow and code that
        // runs for the first time. Only the next hundred are measured, on this thread alone.
        for (int i = 0; i < 100; i++)
            App.Step(hands);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            App.Step(hands);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
