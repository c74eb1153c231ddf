using GameCore.DrawCardGameCore;

namespace DrawCardSpace;

/// <summary>The window that hosts a summoning show.</summary>
public interface IDrawAniParent
{
    /// <summary>Shows or hides the window's own scenery.</summary>
    void ParentSetStatus(bool status);

    /// <summary>Shows or hides the dark ground behind the show.</summary>
    void ParentSetDrawCardBG(bool status);

    void ParentSetDrawCardSkipBtn(bool status);

    /// <summary>Shows or hides the area whose touch leads the show on.</summary>
    void ParentSetDrawCardAnimArea(bool status);

    /// <summary>Fades the hint that asks for a touch.</summary>
    void ParentSetTipTwnA(bool forward);

    /// <summary>The show has ended.</summary>
    void ParentOpenResult(M2C_DrawCard receive);
}
