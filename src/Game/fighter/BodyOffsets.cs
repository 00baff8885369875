namespace Clankdown.Game;

/// <summary>How high a robot's legs carry it, and how far above the floor its pelvis stops when it falls.</summary>
static class BodyOffsets
{
    static readonly (float Height, float Fall) Usual = (0, 0.3f);

    /// <summary>In the order of the robots.</summary>
    static readonly (float Height, float Fall)[] Known =
    [
        (0.16f, 0.18f), // bubbles
        (0.01f, 0.18f), // kawaii
        (0.05f, 0.25f), // hazmat
        (-0.12f, 0.25f), // ghostface
        (0.02f, 0.25f), // myrmillo
        (0.162f, 0.35f), // cryobot
        (-0.06f, 0.3f), // depthcharge
        (-0.2f, 0.3f), // duhh
        (0.28f, 0.3f), // dreadbot
        (0.16f, 0.25f), // jackhammer
        (0.15f, 0.25f), // decibella
        (0.25f, 0.25f), // skarnveld
        (0.22f, 0.2f), // brutalbarista
        (0.22f, 0.2f), // hanzo
        (0.07f, 0.25f), // secutor
        (0.18f, 0.25f), // ronin
        (0.16f, 0.25f), // forty4
        (-0.142f, 0.35f), // moreduhh
        (0.2f, 0.25f), // stronghold
        (0.15f, 0.25f), // zerog
        (0.1f, 0.25f), // mrsmashy
        (0.1f, 0.25f), // razor
        (0.27f, 0.25f), // cyberlich
        (0.12f, 0.25f), // trigore
        (0.12f, 0.25f), // starfighter
        (0.12f, 0.2f), // derbygirl
        (0.04f, 0.25f), // psipunk
        (0.2f, 0.45f), // onslaught
        (0.01f, 0.2f), // kaotika
        (0.19f, 0.3f), // siegelord
        (-0.12f, 0.25f), // deadeyes
        (-0.22f, 0.25f), // doubleduhh
        (0.23f, 0.25f), // thraex
        (0.03f, 0.35f), // oyabun
        (0.21f, 0.25f), // khan
        (0.31f, 0.2f), // anubis
        (0.22f, 0.25f), // uhuru
        (0.16f, 0.25f), // tripocalypse
        (0.1f, 0.25f), // nojoke
        (0.08f, 0.3f), // shaoshi
        (0.2f, 0.45f), // obliterator
        (0.034f, 0.45f), // osiris
        (0.19f, 0.45f), // drakon
        (0.34f, 0.3f), // tyrant
        (0.07f, 0.35f), // redsun
    ];

    public static (float Height, float Fall) Of(eRobotCardName robot) => (uint)robot < Known.Length ? Known[(int)robot] : Usual;
}
