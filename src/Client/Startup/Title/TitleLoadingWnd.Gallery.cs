/*
 * Switches between the hero pages and opens a hero's card on a press. InitGallery wires the
 * buttons and must come before OpenGallery, which fades in the page of NowTab; CloseGallery fades
 * it out again. The fades and the press effect run as routines over several frames, so three flags
 * turn away clicks that would cut into them.
 */
using System.Collections;
using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>Four tabs with heroes to get to know.</summary>
public sealed partial class TitleLoadingWnd
{
    private const float PressEffectSeconds = 1;

    [Wired] private SceneObject m_TabBtnsObject = null!;
    [Wired] private TabBtn[] m_TabBtns = null!;
    [Wired] private SceneObject m_TabObjsObject = null!;
    [Wired] private TabObj[] m_TabObjs = null!;
    [Wired] private RoleInfoAlerts m_RoleInfoAlerts = null!;

    /// <summary>What is seen when a hero is pressed.</summary>
    [Wired] private SceneObject[] m_BtnClickAnis = null!;

    private int NowTab;

    /// <summary>A tab fades in or out.</summary>
    private bool TabClickLock = true;

    private bool RoleClickLock;
    private bool CloseLock;

    private void InitGallery(LocalStringSetting localString)
    {
        for (var i = 0; i < m_TabBtns.Length; i++)
        {
            // The handler needs a copy of its own: all of them would share i, which equals the
            // array's length once the loop is over.
            var tab = i;
            m_TabBtns[i].Init(localString, () => TabBtnClick(tab));
            m_TabBtns[i].SetSelect(i == NowTab);
            m_TabObjs[i].Init(localString, RoleBtnClick);
        }

        m_RoleInfoAlerts.Init(localString);
    }

    private IEnumerator OpenGallery()
    {
        TabClickLock = true;
        m_TabBtnsObject.Active = m_TabObjsObject.Active = true;
        // NowTab is passed as its own successor, so SetTab fades nothing out and only frees the
        // tabs after the fade-in.
        return SetTab(NowTab);
    }

    private IEnumerator CloseGallery()
    {
        CloseLock = true;
        m_RoleInfoAlerts.Close();
        // AniSetSelect starts the fade and returns its duration plus delay, or 0 for a page
        // without the tweens, which is hidden at once.
        if (m_TabObjsObject.Active)
            yield return Wait.Seconds(m_TabObjs[NowTab].AniSetSelect(false));
    }

    private void TabBtnClick(int tab)
    {
        if (tab == NowTab || TabClickLock || CloseLock)
            return;
        TabClickLock = true;
        StartRoutine(SetTab(tab));
    }

    private IEnumerator SetTab(int tab)
    {
        // Must come before NowTab changes, or the old page could no longer be found. Its fade-out
        // runs alongside the new page's fade-in.
        if (tab != NowTab)
            m_TabObjs[NowTab].AniSetSelect(false);
        NowTab = tab;
        for (var i = 0; i < m_TabBtns.Length; i++)
            m_TabBtns[i].SetSelect(i == tab);
        yield return Wait.Seconds(m_TabObjs[tab].AniSetSelect(true));
        TabClickLock = false;
    }

    private void RoleBtnClick(RoleBtnObj role)
    {
        if (!CloseLock && !RoleClickLock)
            StartRoutine(ShowAlert(role));
    }

    private IEnumerator ShowAlert(RoleBtnObj role)
    {
        RoleClickLock = true;
        // Heroes can share an effect, so it is moved under the pressed button; RoleClickLock keeps
        // another press from taking it away within the second.
        var effect = m_BtnClickAnis[role.ParIndex];
        effect.SetParent(role.Object.Parent);
        effect.LocalPosition = default;
        effect.Active = true;
        m_RoleInfoAlerts.Open(role.TarKey, m_TabObjs[NowTab].RoleAlertKeys);
        yield return Wait.Seconds(PressEffectSeconds);
        effect.Active = false;
        RoleClickLock = false;
    }
}
