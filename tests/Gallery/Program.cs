Console.WriteLine("Zendria gallery");
