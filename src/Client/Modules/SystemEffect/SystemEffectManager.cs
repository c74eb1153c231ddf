/*
 * Gives the shared effect manager its settings and IAPShopManager; all behaviour is inherited.
 */
using Assets.Modules.IAPShop;
using GameCore;
using GameCore.SystemEffectGameCore;

namespace Assets.Modules.SystemEffect;

[AutoInject]
public class SystemEffectManager(GameSettingContext settings, IAPShopManager iapShopManager)
    : SystemEffectManagerBase(settings, iapShopManager);
