using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Restores OpenGL's state after a render pass, or after an error in one.</summary>
static class CardState
{
    const int LastSlot = 6;

    /// <summary>Draws to the screen again, whatever the target was before.</summary>
    public static void BackToScreen(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableDepthTest();
        LeaveToRaylib();
    }

    /// <summary>The state that Raylib's own 2D drawing expects.</summary>
    public static void LeaveToRaylib()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        for (int i = 1; i <= LastSlot; i++)
        {
            Rlgl.ActiveTextureSlot(i);
            Rlgl.DisableTexture();
        }
        Rlgl.ActiveTextureSlot(0);
    }
}
