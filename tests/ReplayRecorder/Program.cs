using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.ReplayRecorder;

if (args.Length != 1)
{
    Console.Error.WriteLine("Records sample matches between two bots. Give the folder to write them to.");
    return 1;
}

_ = new CustomizationManager("DataFiles/master-server", true);
var rules = new GameRules(
    JsonText.ParseObject(File.ReadAllText(Path.Combine(AssetFolder.Find(), "DataFiles", "default-rules.json"))));
rules.SetAsDefault();
Directory.CreateDirectory(args[0]);
Write("finished.zuvo", new MatchRecorder(rules, seed: 242) { RulesInHeader = true }.Record(turns: 12, finish: true));
Write("broken-off.zuvo", new MatchRecorder(rules, seed: 11).Record(turns: 6, finish: false));
return 0;

void Write(string name, IEnumerable<string> lines) => File.WriteAllText(Path.Combine(args[0], name), string.Join('\n', lines) + '\n');
