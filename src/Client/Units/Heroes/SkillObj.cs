using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>A skill of a hero among the others, with its level and what the next one costs.</summary>
public sealed class SkillObj : GameComponent
{
    private const uint TopLevelString = 21;

    [Wired] private Button Btn = null!;
    [Wired] private Image SkillIcon = null!;
    [Wired] private Text Level = null!;
    [Wired] private SceneObject SelectFrame = null!;
    [Wired] private SceneObject AlertObj = null!;
    [Wired] private SceneObject SpMark = null!;

    public Action<SkillObj>? ClickAction { get; set; }

    public BSkill? Skill { get; private set; }

    public SkillSetting? SkillSetting => Skill?.xmlData;

    public SkillSetting? NextSkillSetting { get; private set; }

    /// <summary>Of the next level, if there is one.</summary>
    public Price? Price { get; private set; }

    public ItemSetting? NeedMaterialSetting => Price is { } price ? Settings.Items.Find(price.ItemId) : null;

    public uint NeedMaterialAmount => Price?.Count ?? 0;

    public uint NeedMoney => (uint)(Price?.Money ?? 0);

    public bool IsSpSkill => Skill?.cBSKType == BSKType.SPSKill;

    public bool IsSelected
    {
        set => SelectFrame.Active = value;
    }

    public int HaveMaterialAmount => NeedMaterialSetting == null ? 0 : Service<ItemManager>().GetItemCount(NeedMaterialSetting.Id);

    public void SetData(BSkill skill, uint heroId)
    {
        Skill = skill;
        SkillIcon.Load(skill.IconPath);
        SpMark.Active = IsSpSkill;
        var levels = Settings.GroupOfSkill.GetValueOrDefault(skill.GroupId) ?? [];
        Level.Content = levels.Count > 1 ? $"{skill.Level}/{levels.Count}" : Settings.GetString(TopLevelString);
        NextSkillSetting = levels.Find(level => level.Id == skill.uXID + 1);
        Price = NextSkillSetting != null && SkillSetting is { } now ? HeroGrowth.QuoteSkill(now, heroId, Settings) : null;
        AlertObj.Active = NeedMaterialSetting != null && HaveMaterialAmount >= NeedMaterialAmount
            && Service<CoinManager>().Money >= NeedMoney;
    }

    protected override void OnCreated() => Btn.Clicked = () => ClickAction?.Invoke(this);
}
