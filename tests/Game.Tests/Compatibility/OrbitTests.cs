using System.Numerics;
using Clankdown.Compatibility;
using static Clankdown.Compatibility.eSwipeState;

namespace Clankdown.Tests;

/// <summary>A camera that turns round a point by the player's fingers.</summary>
public sealed class OrbitTests : EngineTest
{
    const int Second = 60;

    readonly CameraRotationController _camera;

    public OrbitTests()
    {
        Node node = new("camera") { Position = new(0, 1, -5) };
        node.Add<Camera>();
        _camera = node.Add<CameraRotationController>();
        _camera.InitCameraController(new(0, 1, 0), -1, -1, 1, 1);
    }

    void Step(float x, float y, bool left = true, bool right = false) => App.Step(new(new Vector2(x, y), left, right));

    [Theory]
    [InlineData(3, 0, TAP)]
    [InlineData(30, 0, END_SWIPE)]                             // held too long
    [InlineData(3, 4000, NO_INPUT)]                            // beside the part that counts
    public void A_touch_is_a_tap_a_swipe_or_nothing(int steps, float x, eSwipeState end)
    {
        for (int i = 0; i < steps; i++)
            Step(x, 0);
        Step(x, 0, left: false);
        Assert.Equal(end, _camera.SwipeState);

        Run(1);
        Assert.Equal(NO_INPUT, _camera.SwipeState);
    }

    [Fact]
    public void A_second_finger_pinches_and_nothing_is_a_tap_shortly_after()
    {
        Step(0, 0);
        Step(1, 0);
        Step(1, 0, right: true);
        Assert.Equal(PINCH_START, _camera.SwipeState);
        Step(2, 0, right: true);
        Assert.Equal((PINCH_CONTINUE, eMenu3DCameraState.PINCH_CONTROLLED), (_camera.SwipeState, _camera.Menu3DCamState));
        Step(2, 0);
        Assert.Equal(PINCH_END, _camera.SwipeState);
        Step(2, 0, left: false);
        Run(2);

        Step(0, 0);
        Step(0, 0, left: false);
        Assert.Equal(END_SWIPE, _camera.SwipeState);
    }

    [Fact]
    public void A_swipe_hurries_the_camera_which_then_slows_but_never_stops()
    {
        for (int x = -120; x < 120; x += 12)
            Step(x, 0);
        Assert.Equal((60, eMenu3DCameraState.SWIPE_CONTROLLED), (_camera.m_fAngularSpeedHorz, _camera.Menu3DCamState));

        Step(120, 0, left: false);
        Run(Second * 10);
        Assert.InRange(_camera.m_fAngularSpeedHorz, 4.9f, 5);
        Assert.Equal(5, Vector3.Distance(_camera.Node.World, new(0, 1, 0)), 2);
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(-1, -20)]
    public void It_goes_neither_too_high_nor_too_low(int way, float end)
    {
        for (int swipe = 0; swipe < 5; swipe++)
        {
            for (int y = -120; y <= 120; y += 12)
                Step(0, way * y);
            Step(0, way * 120, left: false);
        }

        Assert.Equal((end, 0), (_camera.m_fTheta, _camera.m_fAngularSpeedVert));
    }

    [Fact]
    public void It_snaps_to_the_side_of_a_point()
    {
        _camera.SnapCameraController(new(7, 3, 0));

        Assert.Equal((5, 1, 0), (MathF.Round(_camera.Node.World.X, 2), MathF.Round(_camera.Node.World.Y, 2), MathF.Round(_camera.Node.World.Z, 2)));
        Assert.InRange(Vector3.Distance(_camera.Node.Forward, -Vector3.UnitX), 0, 0.01f);
    }
}
