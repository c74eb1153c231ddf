// Names that many features share carry no import of their own.
global using Norv.AssetLoader;
global using Norv.Services;
global using Vyr.Net;
global using Vyr.Runtime;
global using Vyr.Ui;
global using Vyr.Ui.Tweens;
