namespace Clankdown.Game;

static class MenuLessons
{
    public static void Begin(this MenuLesson lesson)
    {
        FtueController.Instance.Lesson = lesson;
        FtueController.Instance.ProcessCheckPoint();
    }
}
